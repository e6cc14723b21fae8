/*
 * Lists the modes of the cross-server menu and opens the one that is tapped. getWars() picks the
 * entries, fillWar() turns each into a row and enter() passes the tap to the controller of the
 * mode. The list is filled on opening and again when one of the modes reports a change. After the
 * opening effect, checkGuide() may point the National War lesson at its row.
 */
#include "package/crosswar/view/CrosswarView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/ModeRow.h"
#include "package/crosswar/CrossWarTables.h"
#include "package/crosswar/CrosswarController.h"
#include "package/crosswar/model/CrosswarDefine.h"
#include "package/crosswar/model/CrosswarModel.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenTables.h"
#include "package/global/GameData.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/skyladder/SkyladderController.h"
#include "package/skyladder/SkyladderEvents.h"
#include "package/task/TaskEvents.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "package/waractivity/WarActivityEvents.h"

using CrosswarDefine::WarEntry, CrosswarDefine::WarList, CrosswarDefine::WarType;

namespace {

/// The day of the server on which Doraduze begins.
constexpr ParamId<int> kDorAduzeDay{292};
constexpr BadgeOptions kRedDotPlace{.offset = {-12, -12}, .scale = 1.2};
constexpr int kGuideStep = 2;

/// Those that the tables have.
std::vector<WarEntry> getWars() {
    // fillWar() reads both rows without asking again, so an entry that lacks either must be
    // dropped here.
    return filtered(std::vector(WarList.begin(), WarList.end()), [](const WarEntry& war) {
        return ConfigManager::getCrossWarCfg(war.funcId) && ConfigManager::getModuleOpenCfg(war.funcId);
    });
}

bool isLocked(const WarEntry& war) {
    // Doraduze also waits for the age of the server: with the parameter at 8, day 7 is locked and
    // day 8 goes on to the ordinary lock. DorAduzeController::openDorAduzeView() tests the same
    // parameter, so the two must change together.
    const bool isTooEarly =
        war.type == WarType::DorAduze && GameData::get().getOpenDays() < ConfigManager::getSystemParam(kDorAduzeDay);
    return isTooEarly || !FuncOpenController::get().isFuncOpen(war.funcId);
}

/// A mode that is locked says so itself.
void enter(WarType type) {
    // fillWar() sets this call for locked rows too, so the refusal is left to the controllers;
    // openDorAduzeView(), for one, shows a tip instead of the map.
    switch (type) {
        case WarType::Skyladder: return SkyladderController::get().openUI();
        case WarType::UncommonStep:
            UncommonStepController::get().getModel().setOpenWay(true);
            return UncommonStepController::get().openUncommonStepView();
        case WarType::DorAduze: return DorAduzeController::get().openDorAduzeView();
        case WarType::Team_Arena: return TeamArenaController::get().openTeamArenaView();
        case WarType::National_War: return NationalWarController::get().openNationalWarView();
    }
}

void fillWar(Widget& row, const WarEntry& war) {
    const auto cfg = ConfigManager::getCrossWarCfg(war.funcId);
    // The callback copies the type instead of holding on to war, since it runs at a later tap and
    // getWars() builds a new vector for each redraw.
    ModeEntry entry{.picture = PathUtil::getCrosswarBg(war.bg),
                    .description = lang(cfg->time_des),
                    .redDotPlace = kRedDotPlace,
                    .onTap = detached([type = war.type] { enter(type); })};
    // A locked row shows its condition and gets neither awards nor a dot, even if its mode would
    // report one.
    if (isLocked(war)) {
        entry.lockNotice = ConfigManager::getModuleOpenCfg(war.funcId)->open_condition;
    } else {
        entry.awards = cfg->award_list;
        entry.hasRedDot = CrosswarController::get().getModel().getWarHasRedPt(war.type);
    }
    showMode(row, entry);
}

}  // namespace

std::string CrosswarView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_82");
}

void CrosswarView::addAllGlobalEventHandler() {
    using namespace Event;
    addGlobalEventHandlers(&CrosswarView::redraw, UpdateUncommonStepRed, Update_DorAduze_Red, Update_TeamArena_Red,
                           LadderInfoChange, UPDATE_KING_LADDER_NUM, LadderAttrChange, WarActivityChange,
                           KingUncommonStepRedDoc, NationalWar_Red, TASK_LIST_UPDATE);
    addGlobalEventHandler(UPDATE_LEVEL, [this] {
        // Only reaching this very level rebuilds the list; other level-ups leave it alone.
        if (KingData::get().getLevel() == CrosswarDefine::UNCOMMONSTEP_OPENLVL) redraw();
    });
}

void CrosswarView::active() {
    redraw();
    openUIEffectAction(find("wt_main"), LEFT_TO_RIGHT);
}

void CrosswarView::redraw() {
    _wars->setItems(getWars(), &fillWar);
}

void CrosswarView::checkGuide() {
    GuideController& guide = GuideController::get();
    const std::vector<WarEntry> wars = getWars();
    const WarEntry* war = findBy(wars, &WarEntry::type, WarType::National_War);
    if (!war || !guide.isAtStep(GuideId::NationalWar, kGuideStep)) return;
    // National War closes WarList and getWars() keeps that order, so its row is the last even when
    // other modes are left out. A mode added after it would break this.
    _wars->scrollToItem(_wars->getItemCount() - 1);
    // The entry is found as a pointer into wars, so the distance from the start is its index: 4
    // with all five modes, 3 if one is missing.
    const Ref<Widget> row = _wars->getItem(static_cast<int>(war - wars.data()));
    // Measured after the scroll, which moves the row. The lesson points at the middle of the right
    // edge: a row at x 20 and 600 wide gives x 620.
    const Rect area = row->getScreenRect();
    guide.openGuideView({.target = row,
                         .position = {area.x + area.width, area.center().y},
                         .onTap = detached([] {
                             // The step is moved on before the next lesson is looked for, and the
                             // lesson is closed before the war opens.
                             GuideController& guide = GuideController::get();
                             guide.updateStepIndex();
                             guide.checkNextGuide();
                             guide.closeGuide();
                             NationalWarController::get().openNationalWarView();
                         })});
}

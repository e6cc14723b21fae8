/*
 * Lists the exploration modes from the config and opens the one that is tapped. On activation the
 * rows are set once, and fillMode builds each from its config row, the model's red dot and the
 * state of the function that unlocks it. Events from the adventure and from the other modes
 * refresh the rows, so fillMode must work out everything it shows each time. A tap checks the lock
 * again before enter hands over to the controller of that mode.
 */
#include "package/adventure/view/AdventureView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/adventure/AdventureController.h"
#include "package/adventure/AdventureEvents.h"
#include "package/adventure/model/AdventureModel.h"
#include "package/common/CommonTexts.h"
#include "package/common/ModeRow.h"
#include "package/eletemple/EleTempleController.h"
#include "package/eletemple/EleTempleEvents.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/HeavenEvents.h"
#include "package/worldboss/WorldBossController.h"
#include "package/worldboss/WorldBossEvents.h"

using AdventureDefine::ExploreViewIndex;

namespace {

constexpr BadgeOptions kRedDotPlace{.offset = {-5, -5}};

// A mode without a case here falls through the switch and opens nothing, so a new config row also
// needs a case.
void enter(ExploreViewIndex mode) {
    switch (mode) {
        case ExploreViewIndex::God: return AdventureController::get().openGodView();
        case ExploreViewIndex::Element: return EleTempleController::get().openEleTempleView();
        case ExploreViewIndex::WorldBoss: return WorldBossController::get().openView();
        case ExploreViewIndex::HeavenDup: return HeavenController::get().openHeavenView();
    }
}

// Index 0 is the picture behind the list, and the modes use their config keys: key 2 gives a name
// ending in "_2.png".
std::string getExploreBg(int index) {
    return fmt::format("png/adventrueactivity/txt_cn_adventrueactivity_{}.png", index);
}

}  // namespace

std::string AdventureView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_83");
}

void AdventureView::bindAllEvents() {
    onClick("btn_back", [this] { close(); });
}

void AdventureView::addAllGlobalEventHandler() {
    // The temple, the heaven and the world boss report through their own events, yet their modes
    // are rows of this same list.
    addGlobalEventHandlers([this] { _modes->refreshItems(); }, Event::ADVENTURE_INFO_UPDATE,
                           Event::ADVENTURE_HERO_INFO_UDPATE, Event::ADVENTURE_TARGET_AWARD_UDPATE,
                           Event::EleTempleCountChange, Event::HeavenPrayRedDotUpdate, Event::WORLD_BOSS_STATE_UPDATE);
}

void AdventureView::active() {
    find("img_listbg")->setPicture(getExploreBg(0));
    _modes->setItems(mapped(ConfigManager::getExploreCfg(), std::identity()),
                     [this](Widget& row, ConfigRow<HubEntryCfg> mode) { fillMode(row, mode); });
}

void AdventureView::fillMode(Widget& row, ConfigRow<HubEntryCfg> mode) {
    // The config key serves as the enum value, so the keys of the table and ExploreViewIndex have
    // to agree.
    const ExploreViewIndex index{mode.key()};
    ModeEntry entry{.picture = getExploreBg(mode.key()),
                    .description = reworded(mode->desc),
                    .awards = mapped(mode->awards, &ItemCount::tid),
                    .hasRedDot = AdventureController::get().getModel().getTypeHasRedPt(index),
                    .redDotPlace = kRedDotPlace,
                    .onTap = detached([index, funcId = mode->func_open_id] {
                        // Asked at the tap and not taken from the filled row, since the function
                        // may have opened in between. The id is copied, so the callback doesn't
                        // hold on to the config row.
                        if (FuncOpenController::get().isFuncOpen(funcId, true)) enter(index);
                    })};
    if (!FuncOpenController::get().isFuncOpen(mode->func_open_id))
        entry.lockNotice = lang(CommonText::kAlignCenter, reworded(mode->open_condition));
    showMode(row, entry);
    // An entry without a lock notice counts as open, so the notice alone decides between the two
    // looks of a row.
    row.find("wt_opened")->setVisible(!entry.lockNotice);
}

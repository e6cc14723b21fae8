/*
 * Runs the two pages of player heads, which differ only in the list of ids that they take from the
 * model. Tapping an owned head chooses it, and the button then asks for the change; tapping
 * another one tells how to win it and leaves the choice alone. Two events refresh the list, along
 * with its grey heads and the mark of the one in use.
 */
#include "package/ornament/view/PlayerHeadViews.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityController.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/fashion/FashionTables.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/OrnamentEvents.h"
#include "package/ornament/OrnamentTables.h"
#include "package/ornament/model/OrnamentModel.h"
#include "package/ornament/view/OrnamentTexts.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kInUseAlready{12325}, kNeedsCondition{12301}, kNeedsNewHero{618009};
constexpr TextId kActivityRuns{614107}, kActivityOver{614106};
constexpr double kHeadScale = 0.9;

void tellHowToWin(const PlayerHeadCfg& head) {
    TipsController& tips = TipsController::get();
    // The first value depends on the source: a skin id, a hero id, or a number that goes into the
    // text. An empty list gives 0, which does no harm to the sources that ignore it.
    const int value = atOr(head.value, 0);
    switch (head.sourcet) {
        case HeadSource::Given: return;
        case HeadSource::Condition: return tips.showTips(kNeedsCondition, value);
        case HeadSource::Skin:
            return tips.showTips(OrnamentText::kNeedsSkin, lang(ConfigManager::getFashionCfg(value)->name));
        case HeadSource::Hero:
            return tips.showTips(OrnamentText::kNeedsHero, ConfigManager::getHeroConfig(value)->name);
        case HeadSource::Activity: {
            // An activity without a record in the model counts as over.
            const bool isRunning = ActivityController::get().getModel().getActivityInfoById(head.act_id) != nullptr;
            return tips.showTips(isRunning ? kActivityRuns : kActivityOver);
        }
        case HeadSource::NewHero: return tips.showTips(kNeedsNewHero, ConfigManager::getHeroConfig(value)->name);
    }
}

}  // namespace

void PlayerChangeHeadView::active() {
    startWith(KingData::get().getHead());
}

void PlayerChangeHeadView::bindAllEvents() {
    onClick("btn_change", &PlayerChangeHeadView::changeHead);
}

void PlayerChangeHeadView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&PlayerChangeHeadView::refreshList, Event::UpdateHead, Event::UPDATE_KINGHEAD);
}

std::vector<int> PlayerChangeHeadView::getEntries() const {
    return getModel().getHeadList();
}

// Everything else comes from the base page, which `getEntries` feeds with these ids instead.
std::vector<int> PlayerChangeNewHeadView::getEntries() const {
    return getModel().getNewHeadList();
}

void PlayerChangeHeadView::fillRow(Widget& row, int id) {
    PropHead::createHead(row.find("wt_head"), id, {.scale = kHeadScale})
        .setGrayEnabled(!getModel().getHeadIsActive(id));
    row.find("img_use")->setVisible(id == KingData::get().getHead());
}

void PlayerChangeHeadView::markRow(Widget& row, bool isChosen) {
    showPulsing(*row.find("img_choose"), isChosen);
}

// A tap never chooses a head that is not owned, so `changeHead` does not check ownership again.
void PlayerChangeHeadView::onTap(int id) {
    if (getModel().getHeadIsActive(id)) return choose(id);
    tellHowToWin(*ConfigManager::getHeadCfg(id));
}

void PlayerChangeHeadView::refreshChoice() {
    setWidgetEnabled(find("btn_change"), getChosen().has_value());
}

void PlayerChangeHeadView::changeHead() {
    // An empty choice never equals the head in use and would reach the dereference below; the
    // button is disabled in that case.
    if (getChosen() == KingData::get().getHead()) return TipsController::get().showTips(kInUseAlready);
    OrnamentController::get().reqChangeHead(*getChosen());
}

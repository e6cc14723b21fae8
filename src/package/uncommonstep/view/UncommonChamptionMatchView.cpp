/*
 * Runs the hall of the knockout: it turns a tab into a page, keeps the heading in step with that
 * page and leaves when the season's final is closed. Opening it shows the first tab, asks for the
 * result and, if still unknown, for the player's own group, which the bracket page later uses to
 * turn to that group. _hasHeading is shared between the event handlers, openPage and hasTitle.
 */
#include "package/uncommonstep/view/UncommonChamptionMatchView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/champion/ChampionController.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/model/UncommonStepModel.h"

using UncommonStepDefine::KnockoutTab;

namespace {

constexpr TextId kRulesTitle{30035};
constexpr ParamId<RuleSections> kRules{399};
/// From here on the bracket has its second kind of groups.
constexpr int kFirstRoundOfTop32 = 4;

UncommonStepController& controller() {
    return UncommonStepController::get();
}

const UncommonStepModel& season() {
    return controller().getModel();
}

// Tabs count from zero and KnockoutTab from one, so the tab with the value 2 has the index 1.
// openPage converts back by adding one.
constexpr int indexOf(KnockoutTab tab) {
    return static_cast<int>(tab) - 1;
}

}  // namespace

void UncommonChamptionMatchView::bindAllEvents() {
    onClick("btn_tip", [] { TipsController::get().openRuleTipsView(lang(kRulesTitle), kRules); });
    onClick("btn_award", [] { Game().UI.openUI(UI::KingMatchRankAwardView); });
    onClick("btn_legend", [] { Game().UI.openUI(UI::KingUncommonTopView); });
    onClick("btn_close", [this] {
        // The step view is closed along with the hall, so that leaving does not end up there.
        Game().UI.closeUI(UI::UncommonStepView);
        close();
    });
}

void UncommonChamptionMatchView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::KingUncommon_Champion_Update_Info, [this] {
        updateView();
        // Once the final is closed the hall goes too, unless the step view is open.
        if (season().isKingUncommonFinalClose() && !Game().UI.getIsOpenUI(UI::UncommonStepView)) close();
    });
    addGlobalEventHandler(Event::UI_CLOSE, [this] {
        onUIClose();
        Game().UI.closeUI(UI::TipsHelpView);
    });
    addGlobalEventHandler(Event::KingUncommonStepRedDoc, &UncommonChamptionMatchView::showLegendDot);
    addGlobalEventHandler(Event::KingUncommon_Champion_Update_Clash_Info, [this](const SC_GET_ZZ_TOP_GROUP_INFO& info) {
        // A late answer may find another page open.
        const bool isShown = Game().UI.getIsOpenUI(UI::UncommonChampionClashView);
        // Keeps the heading off the large bracket. The test for the type leaves the smaller
        // brackets' answers without effect here.
        if (isShown && info.group_type == UncommonChampionGroupType::Top128) showHeading(false);
    });
}

void UncommonChamptionMatchView::active(const UncommonChampionMatchArgs& args) {
    showTabs(indexOf(args.tabIndex));
    controller().reqZZChampionResult();
    showLegendDot();
    askForOwnGroup();
}

void UncommonChamptionMatchView::askForOwnGroup() const {
    using enum UncommonChampionGroupType;
    // Rounds up to 3 ask for the Top128 group and round 4 onwards for the Top32 group. The rounds
    // of the last four need no type of their own, as they have a single group.
    const UncommonChampionGroupType type = season().getRound() < kFirstRoundOfTop32 ? Top128 : Top32;
    // An id of 0 counts as not known yet, so a group already in the model is not asked for again.
    if (season().getMyGroupId(type) == 0) controller().reqGetSelfGroup(type);
}

const Tournament& UncommonChamptionMatchView::getTournament() const {
    return season();
}

Ref<BaseView> UncommonChamptionMatchView::openPage(int tab) {
    // Brings back a heading that a Top128 answer has switched off. It runs before the page opens.
    if (hasBarrage(tab)) showHeading(true);
    const Ref<BaseView> hall = refOf(*this);
    switch (KnockoutTab{tab + 1}) {
        case KnockoutTab::Guess: return Game().UI.openUI(UI::UncommonChampionGuessView, hall);
        case KnockoutTab::Clash: return Game().UI.openUI(UI::UncommonChampionClashView, hall);
        case KnockoutTab::ChampionRank:
            // Both rank tabs open the same view; the type passed here decides which list it
            // requests.
            return Game().UI.openUI(UI::UnCommonChampionRankView, UncommonRankType::Champion, hall);
        case KnockoutTab::UncommonRank:
            return Game().UI.openUI(UI::UnCommonChampionRankView, UncommonRankType::Uncommon, hall);
        default: return Game().UI.openUI(UI::UncommonChampionMyMatchView, hall);
    }
}

bool UncommonChamptionMatchView::hasBarrage(int tab) const {
    // Depends on the order of KnockoutTab: Guess and the tabs before it have a barrage, those
    // after it have none.
    return tab <= indexOf(KnockoutTab::Guess);
}

bool UncommonChamptionMatchView::hasTitle(int tab) const {
    // The tab of the champion ranks goes without a title even while the heading is on.
    return _hasHeading && tab != indexOf(KnockoutTab::ChampionRank);
}

void UncommonChamptionMatchView::showHeading(bool isShown) {
    // Must be set before updateView, because hasTitle reads it.
    _hasHeading = isShown;
    find("btn_tip")->setVisible(isShown);
    updateView();
}

void UncommonChamptionMatchView::showLegendDot() const {
    UIUtil::setRedDocVisible(find("btn_legend"), season().getKingUncommonStepVo().getGiveThumbsRedDoc());
}

void UncommonBarrageView::openEditor() {
    ChampionController::get().openBarrageEditView(ChampionDefine::InfoType::UncommonStep);
}

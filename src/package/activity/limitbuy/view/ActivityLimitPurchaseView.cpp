/*
 * Shows up to as many goals as the layout has slots, the hero they lead to, and the time left.
 * Every UpdateLimitPurchase event redraws the whole screen from its packet, and nothing of the
 * packet is kept beyond the click handlers' copies. A goal is either claimed here or followed to
 * where it is worked on; the hero is requested through the controller, which also opens the award
 * popup when the answer comes.
 */
#include "package/activity/limitbuy/view/ActivityLimitPurchaseView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/limitbuy/ActivityLimitBuyController.h"
#include "package/activity/limitbuy/ActivityLimitBuyEvents.h"
#include "package/common/Countdown.h"
#include "package/common/ScreenPlacement.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/model/FuncOpenModel.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/StateContainer.h"

using enum ITEM_AWARD_STATE;

namespace {

/// Around the first goal's progress, and around the number of goals reached of all.
constexpr TextId kFirstGoal{25158}, kReached{25159};
constexpr ParamId<int> kHero{237};
// The star the hero is shown with in the demo, whatever the player may own.
constexpr int kHeroStar = 10;
/// The one whose award is claimed here; the others are claimed where they are worked on.
constexpr int kOwnGoal = 3;
constexpr double kNotch = 30;

/// The states of the buttons: to claim, to go there, and done.
int buttonOf(ITEM_AWARD_STATE state) {
    // Any state besides CanGet and NotGet counts as done, so a new state would show as done until
    // it is given a case here.
    return state == CanGet ? 0 : state == NotGet ? 1 : 2;
}

}  // namespace

void ActivityLimitPurchaseView::bindAllEvents() {
    // Closes without waiting for the answer; the controller handles that by itself.
    onClick("sc_get.btn_get", [this] {
        ActivityLimitBuyController::get().reqLimitBuyAward();
        close();
    });
    onClick("btn_watch", &ActivityLimitPurchaseView::showHero);
}

void ActivityLimitPurchaseView::addAllGlobalEventHandler() {
    hear(Event::UpdateLimitPurchase, &ActivityLimitPurchaseView::redraw);
}

void ActivityLimitPurchaseView::setUp() {
    clearNotch(*find("wt_top"), kNotch);
}

void ActivityLimitPurchaseView::active() {
    showActivity(ActivityDefine::ACTIVITY_ID_LimitPurchase);
}

void ActivityLimitPurchaseView::redraw(const SC_LIMIT_BUY_INFO& info) {
    // A copy, since the packet is const and the server's order is not relied on. Sorting by id
    // gives each goal a fixed slot.
    ActivityGoals goals = info.list;
    std::ranges::sort(goals, {}, &ActivityProgressVo::id);
    // Goes by slots, not by goals: with three slots and two goals, tryAt gives null for the third
    // and its slot is hidden.
    for (int index = 0; index < std::ssize(_slots); ++index) {
        const ActivityProgressVo* goal = tryAt(goals, index);
        _slots[index]->setVisible(goal != nullptr);
        if (goal) fillGoal(*_slots[index], *goal);
    }
    if (!goals.empty())
        _slots.front()
            ->find<Label>("lab_title")
            ->setText(lang(kFirstGoal, goals.front().cur_progress, goals.front().max_progress));

    // Goals already claimed count as reached too: one NotGet, one CanGet and one claimed make 2.
    // The total beside it is the number of slots in the layout.
    const auto reached = std::ranges::count_if(goals, [](const auto& goal) { return goal.state != NotGet; });
    find<Label>("lab_progress")->setText(lang(kReached, reached, _slots.size()));
    find<StateContainer>("sc_get")->setState(buttonOf(info.state));

    const auto format = [](Seconds left) { return TimeUtil::getRemainTime2(left); };
    // Without the function's entry no countdown is started and the label keeps its text.
    if (const auto func = FuncOpenController::get().getModel().getFuncVo(Func_ID_KingWindComes))
        startCountdown(find<Label>("lab_time"), func->getTime() - serverTime(), {.format = detached(format)});
}

// Only the first award is shown; atOr stands in when a goal has none.
void ActivityLimitPurchaseView::fillGoal(Widget& slot, const ActivityProgressVo& goal) {
    PropItem::createItem(slot.find("wt_prop"), atOr(PropsController::createServerItemVos(goal.award_list), 0),
                         {.fit = true});
    slot.find<StateContainer>("sc_btn")->setState(buttonOf(goal.state));
    // The goal is captured by value, because the sorted list it belongs to ends with redraw, long
    // before a click.
    onClick(slot.find("btn_goto"), [this, goal] { follow(goal); });
    onClick(slot.find("btn_get"), [this, goal] {
        // For any other goal, even one ready to be claimed, this button leads to the same place as
        // btn_goto.
        if (goal.id != kOwnGoal) return follow(goal);
        claim(goal.id);
        close();
    });
}

// The screen's name is noted before the hero view opens. The hero's id comes from a system
// parameter, so another hero needs no change here.
void ActivityLimitPurchaseView::showHero() {
    Game().UI.setNotesUIName(getName());
    HeroController::get().openHeroView(make<HeroDemoVo>(ConfigManager::getSystemParam(kHero), kHeroStar));
}

/*
 * Shows a countdown to the next award and a list of the awards, and decides what a press on one
 * does. `active` fills both parts; afterwards each of the two events refreshes its own part from
 * the model. A press leads to a request only when the award can be claimed and no earlier one is
 * waiting.
 */
#include "package/activity/online/view/ActivityOnlineAwardView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/online/ActivityOnlineController.h"
#include "package/activity/online/ActivityOnlineEvents.h"
#include "package/activity/online/model/ActivityOnlineModel.h"
#include "package/common/Countdown.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

using enum ITEM_AWARD_STATE;

namespace {

constexpr TextId kAlreadyClaimed{21512}, kEarlierOneFirst{56017};
constexpr auto kGlow = "E24151_QM";

ActivityOnlineModel& model() {
    return ActivityOnlineController::get().getModel();
}

void press(const ItemAwardStateVo& award) {
    switch (award.getState()) {
        case NotGet:
            // An award without items opens no tips.
            if (const Ref<ItemVo> item = atOr(award.getAwardList(), 0)) PropItem::openTips(item);
            return;
        case CanGet:
            // With awards 1 and 2 both claimable, a press on 2 shows the hint and sends nothing; 1
            // has to be claimed first.
            if (model().hasPreviousAwardCanGet(award.getIndex()))
                return TipsController::get().showTips(kEarlierOneFirst);
            return ActivityOnlineController::get().reqOnlineRewardsGetAward(award.getIndex());
        case Got: return TipsController::get().showTips(kAlreadyClaimed);
        case AgainGet: return;
    }
}

}  // namespace

void ActivityOnlineAwardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateOnlineAwardGetTime, &ActivityOnlineAwardView::showTimeLeft);
    addGlobalEventHandler(Event::UpdateOnlineAwardState, &ActivityOnlineAwardView::showAwardList);
}

void ActivityOnlineAwardView::active() {
    showTimeLeft();
    showAwardList();
}

void ActivityOnlineAwardView::showTimeLeft() {
    startCountdown(find<Label>("lbl_get_time"), model().getTimeLeft(),
                   {.format = detached(&TimeUtil::getBuildRemainTime)});
    find("wt_next")->restack();
}

void ActivityOnlineAwardView::showAwardList() {
    find<List>("pgv_item")
        ->setItems(model().getOnlineAwardStateList(),
                   [this](Widget& cell, const Ref<ItemAwardStateVo>& award) { fillAward(cell, award); });
}

void ActivityOnlineAwardView::fillAward(Widget& cell, const Ref<ItemAwardStateVo>& award) {
    const Ref<Widget> icon = cell.find("img_item");
    // The item's own tips are off, because `press` decides when to show them.
    if (const Ref<ItemVo> item = atOr(award->getAwardList(), 0))
        PropItem::createItem(icon, item, {.isShowTips = false, .fit = true});
    icon->setGray(award->getState() == Got);
    cell.find("img_got")->setVisible(award->getState() == Got);
    // The list is filled again when the states change, so a glow from an earlier fill has to come
    // off once the award is no longer claimable.
    if (award->getState() == CanGet)
        Game().UIEffect.addSpineRo(*icon, kGlow, {.action = "action1", .loop = true, .scale = 1.15})->setZOrder(1000);
    else
        Game().UIEffect.removeSpine(*icon, kGlow);
    // The captured `Ref` keeps the award alive, and its state is read at the press, not at the
    // fill.
    onClick(cell, [award] { press(*award); });
}

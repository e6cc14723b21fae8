/*
 * Sells one pack for diamonds and shows the time left until the next midnight. active() closes the
 * buy button and sets up the dates; redraw() then takes the first goal of the progress list as the
 * pack, keeps its price and opens the button if the state is CanGet. buy() asks the player about
 * that price before the request goes out.
 */
#include "package/activity/gift/view/ActivitySuperValueGiftPackageView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/gift/ActivityGiftController.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/common/Countdown.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/HelpButton.h"
#include "package/global/GameDefine.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"

using enum ITEM_AWARD_STATE;

namespace {

/// Each around an icon's picture and an amount.
constexpr TextId kWorth{603057}, kPrice{603058};
constexpr TextId kAskToBuy{603059}, kBought{603060}, kHelp{603062}, kDayLeft{603063};

std::string diamonds(TextId text, Amount amount) {
    return lang(text, PathUtil::getItemIconPath(GameDefine::MoneyTypeIcon(MoneyType::Diamond)), amount);
}

// A missing parameter reads as 0 instead of failing, so a short list shows a zero amount.
Amount paramOf(const ActivityProgressVo& goal, int index) {
    const GoalParam* param = tryAt(goal.param_list, index);
    return param ? toInt64(param->value) : 0;
}

}  // namespace

HallLook ActivitySuperValueGiftPackageView::getLook() const {
    return {.background = PathUtil::getPngPath("txt_cn_action_SuperValueGiftPackage"), .hasBanner = false};
}

TimeLeftLine ActivitySuperValueGiftPackageView::getTimeLeftLine() const {
    const auto dayLeft = find<Label>("rlab_countdown");
    // showDayLeft() starts itself anew at midnight, so the end of the activity has to stop the
    // label's countdown.
    return {.onEnd = dayLeft->whileAlive([&dayLeft = *dayLeft] { stopCountdown(refOf(dayLeft)); })};
}

void ActivitySuperValueGiftPackageView::bindAllEvents() {
    onClick("btn_buy", &ActivitySuperValueGiftPackageView::buy);
    bindHelpButton(find("btnHelp"), kHelp);
}

void ActivitySuperValueGiftPackageView::addAllGlobalEventHandler() {
    hear(Event::InitActivityProgressList, [this](const auto& packet) { redraw(packet.list); });
}

void ActivitySuperValueGiftPackageView::active() {
    // Until a pack has come. A list may bring none.
    setWidgetEnabled(find("btn_buy"), false);
    countToEnd(find<Label>("rlab_endDate"), whileAlive([this] { showDates(); }));
}

void ActivitySuperValueGiftPackageView::showDates() {
    const Ref<ActivityVo> activity = getActivity();
    if (!activity) return;
    find<Label>("rlab_endDate")
        ->setText(fmt::format("{} - {}", TimeUtil::getRemainTime5(activity->getStartTime()),
                              TimeUtil::getRemainTime5(activity->getEndTime())));
    // Once the activity is over, no daily countdown begins here.
    if (activity->getEndTime() > serverTime()) showDayLeft();
}

void ActivitySuperValueGiftPackageView::showDayLeft() {
    const auto format = [](Seconds left) { return lang(kDayLeft, TimeUtil::getRemainTime3(left)); };
    const Timestamp now = serverTime();
    // At 22:00 the countdown gets 7200 seconds. When they run out, onEnd calls this method again,
    // which measures the whole next day.
    startCountdown(find<Label>("rlab_countdown"), TimeUtil::getNextDayZeroTime(now) - now,
                   {.format = detached(format), .onEnd = whileAlive([this] { showDayLeft(); })});
}

void ActivitySuperValueGiftPackageView::redraw(const ActivityGoals& goals) {
    if (goals.empty()) return;
    const ActivityProgressVo& pack = goals.front();
    // Parameter 0 is the worth and parameter 1 the price. The price is stored before the button
    // opens, since buy() reads it from the field.
    _price = paramOf(pack, 1);
    setWidgetEnabled(find("btn_buy"), pack.state == CanGet);
    find<Label>("lbl_price")->setText(diamonds(kWorth, paramOf(pack, 0)));
    find<Label>("rlab1")->setText(pack.state == Got ? lang(kBought) : diamonds(kPrice, _price));
    find<List>("pgv_item")
        ->setItems(PropsController::createServerItemVos(pack.award_list), [](Widget& cell, const Ref<ItemVo>& award) {
            PropItem::createItem(cell.find("wt_icon"), award, {.isShowName = true, .fit = true});
        });
}

void ActivitySuperValueGiftPackageView::buy() {
    // The request captures just the activity id, by value, so it needs nothing from the page when
    // the player agrees.
    askForDiamonds(_price, detached([id = getActivityId()] { ActivityGiftController::get().reqGoldSuperGiftBuy(id); }),
                   {.question = kAskToBuy, .countsFirst = true});
}

/*
 * Fills an activity page where a currency buys awards. The panel packet arrives with the global
 * event and goes to redraw, which shows the rules, the amount held and the awards. It also keeps
 * the currency's tid, from which the button later works out the money type of the shop to open.
 * The countdown is set up separately in active and does not wait for the packet.
 */
#include "package/activity/exchange/view/ActivityLimitChangeView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/exchange/ActivityExchangeController.h"
#include "package/activity/exchange/ActivityExchangeEvents.h"
#include "package/common/CommonTexts.h"
#include "package/common/HeldItem.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopScreens.h"

namespace {

/// Around the currency's name, four times; around the time.
constexpr TextId kRules{25010}, kTimeLeft{25019}, kOver{56015};

}  // namespace

HallLook ActivityLimitChangeView::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_limit_change_panel{}", getActivityId())),
            .hasBanner = false};
}

void ActivityLimitChangeView::reportVisit() {
    ActivityExchangeController::get().reqLimitExchangeHit(getActivityId());
}

void ActivityLimitChangeView::bindAllEvents() {
    onClick("btn_change", [this] {
        ShopController::get().openShopActivityView(
            {.moneyType = GameDefine::getMoneyTypeByTid(_currencyTid), .activityId = getActivityId()});
    });
}

void ActivityLimitChangeView::addAllGlobalEventHandler() {
    hearVisit(Event::UpdateTimeLimitExchange, &ActivityLimitChangeView::redraw);
}

void ActivityLimitChangeView::active() {
    // Turns the seconds left into the label's text. At 0 or below, the text for "over" takes the
    // place of the time, inside the same green frame.
    const auto format = [](Seconds left) {
        return lang(kTimeLeft, ColorUtil::getGreenTxt(left > 0 ? TimeUtil::getRemainTime3(left) : lang(kOver)));
    };
    countDown(find<Label>("rlab_time"), detached(format));
}

void ActivityLimitChangeView::redraw(const SC_TIME_LIMIT_EXCHANGE_PANEL& panel) {
    // Stored before anything is drawn, because the button's handler reads the member when clicked
    // and so follows the latest panel.
    _currencyTid = panel.changeItemID;
    const auto currency = ConfigManager::getItemConfig(_currencyTid);
    // A currency without a config row gives an empty name, and the rules are still shown.
    const std::string name = currency ? currency->name : "";
    find<Label>("rlab_rule")->setText(lang(CommonText::kAlignLeft, lang(kRules, name, name, name, name)));
    _held = createHeldItem(find("wt_held"), _currencyTid);
    find<List>("pgv_award")->setItems(panel.awardList, [](Widget& cell, ItemTid tid) {
        // The count of 1 just completes the ItemCount, as the number is hidden.
        PropItem::createItem(refOf(cell), ItemCount{tid, 1}, {.isShowNum = false, .fit = true});
    });
}

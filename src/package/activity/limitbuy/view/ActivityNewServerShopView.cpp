/*
 * Lists the packs of the new server shop and counts down to the server's midnight. The packs come
 * as activity goals whose fields are read differently: progress is the number bought, its maximum
 * the number allowed, and the parameters hold worth, price, description and payment id. Each
 * progress packet rebuilds the list and restarts the countdown; opening the screen also puts out
 * the red dot of the shop's icon.
 */
#include "package/activity/limitbuy/view/ActivityNewServerShopView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/limitbuy/ActivityLimitBuyController.h"
#include "package/activity/view/OfferRow.h"
#include "package/common/Countdown.h"
#include "package/common/ScreenPlacement.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kLimit{58005}, kWorth{58006}, kPrice{38006}, kSoldOut{35023};
constexpr double kNotch = 30;

/// What the parameters of a pack are.
enum PackParam { Worth = 1, Price, Description, PayId };

// Needs no view, so it is passed to the list as a plain function. With progress 1 of a maximum of
// 3, the row shows one bought of three allowed, and showOffer gets the same two numbers.
void fillPack(Widget& row, const ActivityProgressVo& pack) {
    const int bought = static_cast<int>(pack.cur_progress), allowed = static_cast<int>(pack.max_progress);
    showOffer(row, {.title = lang(pack.name),
                    .contents = PropsController::createServerItemVos(pack.award_list),
                    .price = lang(kPrice, pack.getMoney(Price)),
                    .bought = bought,
                    .allowed = allowed,
                    .payId = static_cast<int>(pack.getParamValue(PayId)),
                    .onSoldOut = detached([] { TipsController::get().showTips(kSoldOut); })});
    row.find<Label>("lab_limit")->setText(lang(kLimit, bought, allowed));
    // Worth and price are both read with getMoney, while the description and payment id are taken
    // as plain numbers.
    row.find<Label>("lab2")->setText(lang(kWorth, pack.getMoney(Worth)));
    // The parameter holds the id of a text, not the text: a value of 500 shows the text with id
    // 500. The double cast turns the parameter into a whole number before it becomes a TextId.
    row.find<Label>("lab_desc")->setText(lang(TextId(static_cast<int>(pack.getParamValue(Description)))));
}

}  // namespace

// The packet is unwrapped here, so redraw depends on the list alone.
void ActivityNewServerShopView::addAllGlobalEventHandler() {
    hear(Event::InitActivityProgressList,
         [this](const SC_ACTIVITY_YUNYING_PROGRESS_INFO& packet) { redraw(packet.list); });
}

void ActivityNewServerShopView::setUp() {
    startBelowNotch(*find("wt_top"), kNotch);
}

// Opening the screen counts as having looked into the shop, whether or not anything is bought.
void ActivityNewServerShopView::active() {
    showActivity(ActivityDefine::ACTIVITY_ID_NewServerShop);
    ActivityLimitBuyController::get().setNewServerShopRed();
}

// The time left is worked out anew from the server's clock, so each packet also corrects the
// countdown. The formatter captures nothing and can therefore be detached from the view.
void ActivityNewServerShopView::redraw(const ActivityGoals& packs) {
    find<List>("lv1")->setItems(packs, &fillPack);
    const auto format = [](Seconds left) { return TimeUtil::getRemainTime12(left); };
    startCountdown(find<Label>("lab_time"), TimeUtil::getNextDayZeroTime(serverTime()) - serverTime(),
                   {.format = detached(format)});
}

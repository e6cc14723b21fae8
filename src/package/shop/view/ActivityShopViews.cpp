/*
 * Holds the frame and the pages of shops that belong to an activity. The frame offers a single tab
 * and closes when one of its activities ends. Both pages leave the goods to a GoodsPage and differ
 * in the traits they give it: traitsOf supplies the common ones, and the limited exchange adds its
 * own currency and its own answer to a player who is short of it.
 */
#include "package/shop/view/ActivityShopViews.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityEvents.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/common/Countdown.h"
#include "package/shop/view/ShopTimes.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kExchange{12220}, kTimeLeft{819};
/// Around the name of the currency.
constexpr TextId kNotEnough{25046};

constexpr Amount kUnitsFrom = 10'000;

void showEnd(const Ref<Label>& label, Timestamp end) {
    // A shop without an end stops the countdown, so that one left on the label from an earlier
    // answer does not run on.
    if (end <= 0) return stopCountdown(label);
    countToShopEnd(label, end, [](const std::string& left) {
        return lang(kTimeLeft, ColorUtil::getColorTxt(left, ColorUtil::TINT_STR_GREEN));
    });
}

GoodsPageTraits traitsOf(const BaseView& page) {
    // The label is captured by value, so the callback does not depend on the `page` reference once
    // this function has returned.
    const auto onShop = [label = page.find<Label>("rlab_endTime")](const SC_SHOP_INFO& shop) {
        showEnd(label, shop.endTime);
    };
    return {.moneyUnitsFrom = 0,
            .look = {.discount = GoodsDiscount::Mark, .showsVip = true},
            .onShop = onShop,
            .hasVipGate = true};
}

}  // namespace

void ActivityShopFrame::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::DeleteActivity, [this](const std::vector<int>& ended) {
        // One ended activity among the frame's own is enough; ids of other activities leave it
        // open.
        if (findIf(ended, [this](int activity) { return contains(_activities, activity); })) close();
    });
}

std::vector<ActivityShopFrame::Tab> ActivityShopFrame::getTabList() {
    const auto activity = ActivityController::get().getModel().getActivityInfoById(getParams().activityId);
    // The activity may be unknown to the model; the tab then bears the general exchange title.
    return {{.pageName = _page, .tabIndex = 1, .tabName = activity ? activity->getName() : lang(kExchange)}};
}

void ActivityShopFrame::setTitle(std::string_view /*tabName*/) {
    // The tab's name is ignored in favour of a fixed title. The call names the base class, as an
    // unqualified one would come back here without end.
    DialogTabViewMaster::setTitle(lang(kExchange));
}

void ShopLimitChange::setUp() {
    GoodsPageTraits traits = traitsOf(*this);
    // The common traits are altered before they are moved into the page; a change to `traits`
    // after that would not reach it.
    traits.moneyUnitsFrom = kUnitsFrom;
    traits.onShort = [this](const ShopItemVo& goods) { leadToMoney(goods); };
    _goods = GoodsPage::create(*this, std::move(traits));
}

void ShopLimitChange::active(const ActivityShopArgs& args) {
    // Remembered for leadToMoney, which compares it with the currency of the goods the player
    // cannot pay.
    _moneyType = args.moneyType;
    _goods->setMoney(args.moneyType);
    _goods->open(SHOP_TYPE::Activity_limit_exchange);
}

/// The activity's own currency has no other source than the activity.
void ShopLimitChange::leadToMoney(const ShopItemVo& goods) const {
    // Goods may be priced in another currency than the activity's; for those the sources of the
    // pay item are opened, and only the activity's own gets the tip.
    if (goods.pay_type != _moneyType) return openSourcesOf({goods.getPayTid()});
    TipsController::get().showTips(kNotEnough, GameDefine::getMoneyTypeName(_moneyType));
}

void ShopYearBeastView::setUp() {
    _goods = GoodsPage::create(*this, traitsOf(*this));
}

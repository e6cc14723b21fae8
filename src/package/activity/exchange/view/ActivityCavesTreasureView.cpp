/*
 * Shows up to two shops of an activity as tabs, each with its own background, currency and goods.
 * When the page becomes active it takes the shop ids from the model and fills the tab strip;
 * choosing a tab leads to openShop, which points the goods page at that shop. The goods page calls
 * back into fillCard, which relies on the place that openShop has stored.
 */
#include "package/activity/exchange/view/ActivityCavesTreasureView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/exchange/ActivityExchangeController.h"
#include "package/activity/exchange/ActivityExchangeEvents.h"
#include "package/activity/exchange/model/ActivityExchangeModel.h"
#include "package/props/PropsTables.h"
#include "package/shop/model/ShopTabs.h"

namespace {

/// Around the currency's name, and around the purchases and their limit.
constexpr TextId kCurrency{614103}, kBought{605690};
constexpr std::size_t kShops = 2;
constexpr double kLongNameSize = 18;

void bestFirst(ShopItemVos& goods) {
    // False sorts before true, so sold out offers go last; the minus puts a sort of 5 ahead of 3.
    sortBy(goods, [](const ShopItemVo& offer) { return std::pair(offer.getIsSellFinish(), -offer.sort); });
}

}  // namespace

GoodsPageTraits ActivityCavesTreasureView::getTraits() {
    return {.moneyUnitsFrom = 0,
            .onMoneyTap = detached(&openSourcesOf),
            .look = {.longNameSize = kLongNameSize},
            .onFill = [this](Widget& card, const ShopItemVo& goods) { fillCard(card, goods); },
            .arrange = &bestFirst,
            .hasVipGate = true,
            .paysFromBar = true,
            .buysOneAtATime = true};
}

HallLook ActivityCavesTreasureView::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("caves_shop{}", _place + 1))};
}

void ActivityCavesTreasureView::addAllGlobalEventHandler() {
    // The event counts shops from 1, the tabs from 0.
    addGlobalEventHandler(Event::CavesTreasureChoose, [this](int shop) { _tabs->choose(shop - 1); });
}

void ActivityCavesTreasureView::active() {
    const ActivityShopInfo* shops =
        ActivityExchangeController::get().getModel().getActivityShopInfoById(getActivityId());
    if (shops && shops->hitState == 0) reportVisit();
    _shopIds = shops ? shops->shopIds : std::vector<int>();
    std::ranges::sort(_shopIds);
    // Cut only after sorting, so the lowest ids stay: 30, 10, 20 becomes 10, 20. The minimum keeps
    // a shorter list from being padded with zeros.
    _shopIds.resize(std::min(_shopIds.size(), kShops));
    const auto titleOf = [](int shop) { return ShopDefine::Shop_Data(SHOP_TYPE{shop}).title; };
    _tabs->show({.titles = mapped(_shopIds, titleOf), .onChosen = whileAlive([this](int place) { openShop(place); })});
}

void ActivityCavesTreasureView::openShop(int place) {
    // Must be set before refreshLook, because getLook builds the background's name from it.
    _place = place;
    refreshLook();
    const SHOP_TYPE shop{_shopIds[place]};
    const int money = ShopDefine::Shop_Data(shop).moneyTid;
    const auto item = ConfigManager::getItemConfig(money);
    find<Label>("lab_money")->setText(item ? lang(kCurrency, item->name) : "");
    _goods->setMoney(money);
    _goods->open(shop);
}

void ActivityCavesTreasureView::fillCard(Widget& card, const ShopItemVo& goods) const {
    card.setPicture(fmt::format("common_shop_bg{}.png", _place + 1));
    const auto item = ConfigManager::getItemConfig(goods.tid);
    card.find<Label>("lab_name")->setTextColor(ITEM_COLOR_TEXT[item ? item->quality : 0]);
    const int limit = goods.getLimitNum();
    card.find<Label>("rlab_limit")->setText(limit > 0 ? lang(kBought, goods.buy_count, limit) : "");
    card.find("btn_buy")->setVisible(!goods.getIsSellFinish());
}

/*
 * Drives the refresh button of a goods page. show() takes the shop, the price and the means of
 * payment from new data; a tap then runs ask(), which puts the question, and a yes either sends
 * the request or opens the sources of what is lacking.
 */
#include "package/shop/view/ShopRefreshButton.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CostLine.h"
#include "package/props/PropsTables.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"

namespace {

/// Around the price; the question has the icon of its money before it.
constexpr TextId kRefreshFor{11216}, kAskToRefresh{11218};

constexpr int kIconSize = 39;

}  // namespace

ShopRefreshButton::ShopRefreshButton(const BaseView& screen, ShopRefresh kind)
    : _button(screen.find("btn_refresh")), _kind(kind), _refreshing(screen, kGoodsOnTheirWay) {}

Ref<ShopRefreshButton> ShopRefreshButton::create(const BaseView& screen, ShopRefresh kind) {
    const auto button = make<ShopRefreshButton>(screen, kind);
    // Until the goods have come, nobody knows the price.
    button->_button->setVisible(false);
    // The handler holds a plain pointer, not a Ref: this object holds the widget, and a Ref in the
    // widget's handler would close a cycle.
    button->_button->setClickHandler(button->whileAlive([self = button.get()] { self->ask(); }));
    return button;
}

void ShopRefreshButton::show(const SC_SHOP_INFO& shop) {
    _refreshing.end();
    _shop = shop.id;
    // The price is in a currency when refresh_pay names one, and otherwise in the item of
    // refresh_item. Either way _cost holds an item id, so ask() treats both alike.
    const bool isCurrency = shop.refresh_pay != MoneyType::None;
    _cost = {isCurrency ? GameDefine::MoneyTypeIcon(shop.refresh_pay) : shop.refresh_item.value, shop.refresh_price};

    const auto item = ConfigManager::getItemConfig(_cost.tid);
    // Without a known item to pay with, the button stays hidden.
    _button->setVisible(static_cast<bool>(item));
    if (item) _button->find<Picturebox>("img_icon")->setPicture(PathUtil::getItemIconPath(item->icon));
    _button->find<RichLabel>("rlab_txt")->setText(lang(kRefreshFor, shop.refresh_price));
}

void ShopRefreshButton::ask() {
    if (!_refreshing.checkOver()) return;
    // What the player holds now counts, not what he holds when he agrees.
    const bool canPay = Holdings::count(_cost.tid) >= _cost.num;
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToRefresh, itemIconMarkup(_cost.tid, kIconSize), _cost.num),
        whileAlive([this, canPay, cost = _cost] { canPay ? refresh() : openSourcesOf(cost); }));
}

void ShopRefreshButton::refresh() {
    // Only OneAtATime begins the wait and stops if it cannot; for other kinds each yes sends a
    // request.
    if (_kind == ShopRefresh::OneAtATime && !_refreshing.begin(_button)) return;
    ShopController::get().reqRefreshShop(_shop);
}

/*
 * Turns the configuration of a shop into the traits of a `GoodsPage`, for a screen and for a
 * dialog page. Both build their page on each opening, because the traits depend on the shop in the
 * arguments, and both hide their content until the server has answered.
 */
#include "package/shop/view/CommonShopView.h"

#include "core/mvc/ViewKit.h"
#include "package/shop/model/ShopTabs.h"

namespace {

constexpr double kPatience = 3;

/// A shop without a currency of its own is paid in items, and that of the first goods stands for all.
GoodsPageTraits traitsOf(SHOP_TYPE shop) {
    GoodsPageTraits traits{.look = {.longNameSize = 18}, .buysOneAtATime = true};
    traits.money = ShopDefine::Shop_Data(shop).moneyTid;
    // An item id of 0 means that the configuration names no currency.
    if (traits.money.tid != 0) {
        traits.onMoneyTap = detached(&openTipsOf);
        traits.diamonds = DiamondRoad::Vip;
    } else {
        traits.onMoneyTap = detached(&openSourcesOf);
        traits.moneyUnitsFrom = 0;
        traits.paysFromBar = true;
        traits.diamonds = DiamondRoad::Sources;
    }
    return traits;
}

}  // namespace

void CommonShopView::active(const ShopArgs& args) {
    GoodsPageTraits traits = traitsOf(args.shopId);
    traits.refresh = ShopRefresh::OneAtATime;
    // Goes through the virtual `onItemClick`, so a subclass can change what a tap does.
    traits.onTap = [this](const ShopItemVo& goods) { onItemClick(goods); };
    traits.onShop = [this](const SC_SHOP_INFO&) { slideIn(); };
    _goods = GoodsPage::create(*this, std::move(traits));

    find<Label>("lab_title")->setText(ShopDefine::Shop_Data(args.shopId).title);
    // Has to come before the request, since `slideIn` does nothing while the panel is visible.
    _panel->setVisible(false);
    _goods->open(args.shopId);
    // Without an answer the player still needs the way out.
    delayCallback(kPatience, &CommonShopView::slideIn);
}

void CommonShopView::slideIn() {
    // The first answer, later answers and the timer all end up here; only the first call moves the
    // panel.
    if (_panel->isVisible()) return;
    _panel->setVisible(true);
    openUIEffectAction(_panel, LEFT_TO_RIGHT);
}

void CommonChildShopView::active(const ShopArgs& args) {
    GoodsPageTraits traits = traitsOf(args.shopId);
    traits.look.showsVip = true;
    traits.onShop = [this](const SC_SHOP_INFO&) { find("wt_page")->setVisible(true); };
    _goods = GoodsPage::create(*this, std::move(traits));

    find("wt_page")->setVisible(false);
    _goods->open(args.shopId);
}

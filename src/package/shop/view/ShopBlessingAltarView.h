/*
 * Shows the goods of the shop named in the arguments, together with a countdown to its end. The
 * page passes the shop's data to showEnd, which starts the countdown from endTime.
 */
#pragma once

#include "package/shop/ShopScreens.h"
#include "package/shop/view/GoodsPage.h"

/// The shop of the blessing altar, which closes with its activity.
class ShopBlessingAltarView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ShopBlessingAltar.ui";
    using BaseView::BaseView;
    void active(const ShopArgs& args) { _goods->open(args.shopId); }

private:
    void showEnd(const SC_SHOP_INFO& shop);

    // The onShop callback captures this while the view is still being built, so it must not run
    // before construction is done.
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.moneyUnitsFrom = 0,
                                                      .onMoneyTap = detached(&openTipsOf),
                                                      .look = {.longNameSize = 18},
                                                      .refresh = ShopRefresh::EachTime,
                                                      .onShop = [this](const SC_SHOP_INFO& shop) { showEnd(shop); },
                                                      .hasVipGate = true});
};

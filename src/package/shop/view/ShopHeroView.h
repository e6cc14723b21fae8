/*
 * Offers goods for one kind of money and a paid reset of the shop. Shop data from the page updates
 * the price; a tap on the button asks first, and a yes leads to reset().
 */
#pragma once

#include "package/common/RequestMark.h"
#include "package/shop/view/GoodsPage.h"
#include "package/viewmaster/TabPageView.h"

/// Shards of heroes, with a button that has the server lay out all of them anew.
class ShopHeroView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_hero_view.ui";
    using TabPageView::TabPageView;
    void active() { _goods->open(SHOP_TYPE::Hero_Shop); }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void showCost(Amount cost);
    void askToReset();
    // The cost is the one named in the question, so a price that arrives in the meantime does not
    // change what is checked.
    void reset(Amount cost);

    Ref<GoodsPage> _goods =
        GoodsPage::create(*this, {.money = MoneyType::GODHOOD,
                                  .look = {.discount = GoodsDiscount::None},
                                  .onShop = [this](const SC_SHOP_INFO& shop) { showCost(shop.refresh_price); },
                                  .buysOneAtATime = true});
    RequestMark _resetting{*this, kGoodsOnTheirWay};
    Amount _cost = 0;
};

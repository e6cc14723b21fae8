/*
 * Shows one shop on a screen of its own: the goods page does the listing and the paying, while the
 * view opens it and changes single cells through a hook.
 */
#pragma once

#include "package/shop/view/GoodsPage.h"

/// The shop that is paid in the battle's points.
class MergeServiewShopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/doraduze_shop.ui";
    using BaseView::BaseView;
    void active() { _goods->open(SHOP_TYPE::MergeServer); }

private:
    void setUp() override;
    void fillGoods(Widget& cell, const ShopItemVo& goods);
    void showHero() const;

    // Built along with the view, so it exists before `active` opens it. `onFill` keeps a bare
    // `this`.
    Ref<GoodsPage> _goods =
        GoodsPage::create(*this, {.money = MoneyType::MergeServerScore,
                                  .onMoneyTap = detached(&openTipsOf),
                                  .look = {.longNameSize = 18},
                                  .onFill = [this](Widget& cell, const ShopItemVo& goods) { fillGoods(cell, goods); },
                                  .refresh = ShopRefresh::EachTime,
                                  .diamonds = DiamondRoad::Vip});
};

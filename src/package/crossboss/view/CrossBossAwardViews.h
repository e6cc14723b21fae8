/*
 * Declares two small screens that do their work in active(): one lists damage targets for the boss
 * in its arguments, the other opens a goods page.
 */
#pragma once

#include "package/crossboss/CrossBossScreens.h"
#include "package/shop/view/GoodsPage.h"

/// The awards for the player's best damage to a boss.
class CrossBossHurtAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/cross_boss_hurt_award.ui";
    using BaseView::BaseView;
    void active(const CrossBossArgs& args);
};

// The shop in which the boss's score is the money.
class CrossBossShopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/cross_boss_shop.ui";
    using BaseView::BaseView;
    void active();

private:
    // Created together with the view, so active() only has to open it.
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::CrossBossScore,
                                                      .moneyUnitsFrom = 0,
                                                      .showsFromTop = true,
                                                      .followsShop = false,
                                                      .diamonds = DiamondRoad::Notice});
};

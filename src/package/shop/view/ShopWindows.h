/*
 * Each window here pairs a layout file with one goods page. The page is built together with the
 * view from a fixed set of traits, and active() then opens it on the one shop of that window. What
 * differs in money, refreshing and paying stands in the traits alone. The first three windows
 * write their own title in setUp(), the last two write none.
 */
#pragma once

#include "core/config/Lang.h"
#include "package/shop/view/GoodsPage.h"
#include "platform/qx/Label.h"

// Windows of one shop each that are no more than a row of traits.

/// Nothing opens it.
class HeroStarShopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_star_shop.ui";
    using BaseView::BaseView;
    void active() { _goods->open(SHOP_TYPE::HeroStar_Shop); }

private:
    void setUp() override { find<Label>("lab_title")->setText(lang(TextId{11271})); }

    // This initializer runs while the view is being constructed, so create() gets a reference to a
    // view whose setUp() and active() have not run yet. Designated initializers must follow the
    // order in which the traits are declared, so a new trait has to go in at its own position.
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::HeroStar,
                                                      .onMoneyTap = detached(&openTipsOf),
                                                      .look = {.longNameSize = 18},
                                                      .refresh = ShopRefresh::OneAtATime,
                                                      .buysOneAtATime = true,
                                                      .diamonds = DiamondRoad::Vip});
};

class DorAduzeShopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/doraduze_shop.ui";
    using BaseView::BaseView;
    void active() { _goods->open(SHOP_TYPE::DorAduze_Shop); }

private:
    void setUp() override { find<Label>("lab_title")->setText(lang(TextId{52060})); }

    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::DorAduzeCoin,
                                                      .onMoneyTap = detached(&openTipsOf),
                                                      .look = {.longNameSize = 18},
                                                      .refresh = ShopRefresh::EachTime,
                                                      .diamonds = DiamondRoad::Vip});
};

class TeamArenaShopView : public BaseView {
public:
    // The same layout as that of DorAduzeShopView, so a change to it shows in both windows. Only
    // the title, the money and the shop tell them apart.
    static constexpr auto UI_FILENAME = "ui/doraduze_shop.ui";
    using BaseView::BaseView;
    void active() { _goods->open(SHOP_TYPE::TeamArena); }

private:
    void setUp() override { find<Label>("lab_title")->setText(lang(TextId{611})); }

    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::TeamArenaScore,
                                                      .onMoneyTap = detached(&openTipsOf),
                                                      .look = {.longNameSize = 18},
                                                      .refresh = ShopRefresh::EachTime,
                                                      .diamonds = DiamondRoad::Vip});
};

class LadderShopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_ladder_view.ui";
    using BaseView::BaseView;
    void active() { _goods->open(SHOP_TYPE::Ladder); }

private:
    // No onMoneyTap is given here, unlike in the other four windows, so that trait keeps its
    // default.
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::LADDER,
                                                      .moneyUnitsFrom = 0,
                                                      .showsFromTop = true,
                                                      .followsShop = false,
                                                      .diamonds = DiamondRoad::Nowhere});
};

class LunhuiShopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_lunhui_view.ui";
    using BaseView::BaseView;
    void active() { _goods->open(SHOP_TYPE::LunHui); }

private:
    static constexpr int LunHuiTid = 14002;

    // The money trait gets a plain number here, where the other windows name a MoneyType.
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = LunHuiTid,
                                                      .moneyUnitsFrom = 0,
                                                      .onMoneyTap = detached(&openTipsOf),
                                                      .showsFromTop = true,
                                                      .followsShop = false,
                                                      .paysFromBar = true,
                                                      .diamonds = DiamondRoad::Sources});
};

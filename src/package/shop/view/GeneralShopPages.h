/*
 * Tab pages that each sell from one fixed shop. A page creates its `GoodsPage` together with
 * itself, and `active` merely opens the shop, so all differences in behaviour lie in the traits.
 * Traits left out keep the defaults of `GoodsPageTraits`, such as following changes of the shop
 * and asking a player short of diamonds to recharge. Those that are given must stay in the order
 * of the struct's fields, or the initialiser does not compile.
 */
#pragma once

#include "package/shop/view/GoodsPage.h"
#include "package/viewmaster/TabPageView.h"

// The pages of the shop dialogs that are no more than a row of traits.

class ShopItemView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_item_view.ui";
    using TabPageView::TabPageView;
    void active() { _goods->open(SHOP_TYPE::Item_Shop); }

private:
    // The one page here with a VIP gate: a tap on goods above the player's level ends in a toast.
    // A player short of diamonds is asked to recharge, as the default has it, while goods with
    // another price lead to the sources of that money.
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::Diamond,
                                                      .look = {.showsVip = true, .showsNew = true},
                                                      .arrange = newGoodsFirst,
                                                      .hasVipGate = true,
                                                      .buysOneAtATime = true});
};

class ShopSkillFashionView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_item_view.ui";
    using TabPageView::TabPageView;
    void active() { _goods->open(SHOP_TYPE::SkillFashion); }

private:
    // With units from 0 the bar writes out the full number: 250000 stays 250000, where the default
    // shortens from 100000 on. Names of more than 6 characters shrink to 22.
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::SkillFashion,
                                                      .moneyUnitsFrom = 0,
                                                      .look = {.longNameSize = 22, .showsVip = true, .showsNew = true},
                                                      .arrange = newGoodsFirst,
                                                      .buysOneAtATime = true});
};

class ShopHeroStarView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_hero_star_view.ui";
    using TabPageView::TabPageView;
    void active() { _goods->open(SHOP_TYPE::HeroStar_Shop); }

private:
    // The one page here with a refresh, so its layout needs the button for it. Each confirmed
    // refresh is sent, even while the goods of the last are still on their way; purchases,
    // however, wait for each other.
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::HeroStar,
                                                      .onMoneyTap = detached(&openTipsOf),
                                                      .look = {.longNameSize = 18},
                                                      .refresh = ShopRefresh::EachTime,
                                                      .buysOneAtATime = true,
                                                      .diamonds = DiamondRoad::Vip});
};

/// It keeps limits and VIP levels to itself.
class LadderChildShopView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_item_view.ui";
    using TabPageView::TabPageView;
    void active() { _goods->open(SHOP_TYPE::Ladder); }

private:
    // Without `followsShop` the page does not listen for changes, so new goods come only when the
    // shop is asked for again, and then show from the top. With the limit off and the VIP level
    // off by default, that line of a cell stays blank. `Nowhere` concerns only goods priced in
    // diamonds; a lack of other money still leads to its sources.
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::LADDER,
                                                      .look = {.showsLimit = false},
                                                      .showsFromTop = true,
                                                      .followsShop = false,
                                                      .diamonds = DiamondRoad::Nowhere});
};

class DorAduzeChildShopView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_item_view.ui";
    using TabPageView::TabPageView;
    void active() { _goods->open(SHOP_TYPE::DorAduze_Shop); }

private:
    // `Vip` matters only for goods priced in diamonds: the player is asked first, and then led to
    // the VIP screen.
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::DorAduzeCoin,
                                                      .onMoneyTap = detached(&openTipsOf),
                                                      .look = {.longNameSize = 18, .showsVip = true},
                                                      .diamonds = DiamondRoad::Vip});
};

class TeamArenaChildShopView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_item_view.ui";
    using TabPageView::TabPageView;
    void active() { _goods->open(SHOP_TYPE::TeamArena); }

private:
    // Apart from the currency, the traits equal those of `DorAduzeChildShopView`.
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::TeamArenaScore,
                                                      .onMoneyTap = detached(&openTipsOf),
                                                      .look = {.longNameSize = 18, .showsVip = true},
                                                      .diamonds = DiamondRoad::Vip});
};

class WorldBassChildShopView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_item_view.ui";
    using TabPageView::TabPageView;
    void active() { _goods->open(SHOP_TYPE::WorldBoss); }

private:
    // No size for long names is given, so the layout's font stays. A player short of diamonds gets
    // a message that leads nowhere further.
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::WorldBossScore,
                                                      .look = {.showsVip = true},
                                                      .showsFromTop = true,
                                                      .followsShop = false,
                                                      .diamonds = DiamondRoad::Notice});
};

#pragma once

#include "core/mvc/BaseView.h"
#include "package/jzarena/JZArenaScreens.h"
#include "package/shop/view/ShopBuyTipsView.h"

/// What a player gets once for each dan that he reaches.
class JZArenaDanAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_arena_up_award.ui";
    using BaseView::BaseView;
    void active() { showAwards(); }

private:
    void addAllGlobalEventHandler() override;
    void showAwards();
};

/// A bubble that lists what a chest holds.
class JZArenaBoxAwardTipView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_arena_box_award.ui";
    using BaseView::BaseView;
    void active(const JZArenaBoxAwardArgs& args);
};

/// Asks how many tickets to buy. Its caller checks the money and buys.
class JZArenaBuyItemView : public ShopBuyTipsView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_arena_buy_item.ui";
    using ShopBuyTipsView::ShopBuyTipsView;
    void active(const ShopBuyTipsArgs& args);
};

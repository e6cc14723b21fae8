#pragma once

#include "package/beautybattle/BeautyBattleScreens.h"
#include "package/shop/view/GoodsPage.h"

/// What the player can reach in the contest, and its awards.
class ActivityBeautyBattleAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattleAwardView.ui";
    using BaseView::BaseView;
    void active() { showAchievements(); }

private:
    void addAllGlobalEventHandler() override;
    void showAchievements();
};

/// Sells for the coins of the contest. A tap beside it closes it.
class ActivityBeautyBattleShopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/cross_boss_shop.ui";
    using BaseView::BaseView;
    void active();

private:
    void setUp() override;

    Ref<GoodsPage> _goods;
};

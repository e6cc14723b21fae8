#pragma once

#include "package/activity/lottery/ActivityLotteryScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"
#include "package/common/TabStrip.h"
#include "package/shop/view/GoodsPage.h"

class DrawCourse;
class RunningLight;

/// The prizes lie on the floors of a tower, which the draws climb and may fall from.
class ActivityBeautyDrawView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_beauty_draw.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onInfo(const SC_BEAUTY_DRAW_PANEL& info);
    void redraw();
    void showPrize(const BeautyDrawPrize& prize);
    void select(int prizeId);

    void draw(BeautyDraw kind);
    void drawForDiamonds();
    void request(BeautyDraw kind);
    void onWon(const SC_BEAUTY_DRAW_ONE& won);
    void spin(int lastPrize, bool hasFallen);

    Ref<RunningLight> _light;
    Ref<DrawCourse> _draw;
    Ref<CostSlot> _held;
    SC_BEAUTY_DRAW_PANEL _info;
    /// The prize that the last draw ended on; 0 before any.
    int _selected = 0;
};

/// One or two shops that take what the tower brings.
class ActivityBeautyShopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_beauty_shop.ui";
    using BaseView::BaseView;
    void active(const ActivityBeautyShopArgs& args);

private:
    void addAllGlobalEventHandler() override;

    std::vector<BeautyDrawShop> _shops;
    /// Its own, while the window lies beneath a beauty's screen.
    std::optional<int> _order;
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("wt_shop"));
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.onMoneyTap = detached(&openSourcesOf),
                                                      .showsFromTop = true,
                                                      .followsShop = false,
                                                      .paysFromBar = true,
                                                      .buysOneAtATime = true,
                                                      .diamonds = DiamondRoad::Sources});
};

/*
 * Declares two screens of the journey: a shop built around one goods page, which it adapts through
 * callbacks, and a list of reports on a city, which an event fills.
 */
#pragma once

#include "package/jzfight/JzFightProtocol.h"
#include "package/jzfight/JzFightScreens.h"
#include "package/shop/view/GoodsPage.h"

/// The journey's shop, whose goods each take so many stars.
class JzFightShopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/cross_boss_shop.ui";
    using BaseView::BaseView;
    void active();

private:
    void buy(const ShopItemVo& goods);

    // A tap goes to this view's buy, which checks the stars before it calls the page's own buy.
    // The lambda holds this, so the page must not call it once the view is gone.
    Ref<GoodsPage> _goods = GoodsPage::create(*this, {.money = MoneyType::Jz_Fight,
                                                      .moneyUnitsFrom = 0,
                                                      .onMoneyTap = detached(&openTipsOf),
                                                      .onFill = &markLocked,
                                                      .arrange = &soldOutLast,
                                                      .showsFromTop = true,
                                                      .followsShop = false,
                                                      .onTap = [this](const ShopItemVo& goods) { buy(goods); },
                                                      .diamonds = DiamondRoad::Notice});

    // Static, so that its address can be given to the page as a plain function, without a view.
    static void markLocked(Widget& cell, const ShopItemVo& goods);
    static void soldOutLast(ShopItemVos& goods);
};

/// The notable victories over a city.
class JzFightVideoView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_fight_video.ui";
    using BaseView::BaseView;
    void active(const JzFightCityArgs& args);

private:
    void addAllGlobalEventHandler() override;
    // Runs on Event::UpdateVideoInfo; active just sends the request.
    void showReports(const SC_JOURNEY_VIEW_REPORT& answer);
};

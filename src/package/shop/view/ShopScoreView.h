#pragma once

#include "package/common/RequestMark.h"
#include "package/common/TabStrip.h"
#include "package/shop/ShopScreens.h"
#include "package/shop/view/GoodsPage.h"
#include "package/viewmaster/TabPageView.h"

/// Five shops, each paid in points of its own. The guild's is for members, and that of the lucky wheel can be renewed.
class ShopScoreView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_score_view.ui";
    using TabPageView::TabPageView;
    void active(const ShopArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    bool accepts(int tab) const;
    void showShop(int tab);
    SHOP_TYPE getShopId() const;
    void showLockedTabs();
    void leaveGuild();

    void showRefresh(const SC_SHOP_INFO& shop);
    void showPrice(Amount price);
    void refresh();

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<GoodsPage> _goods = GoodsPage::create(
        *this, {.onShop = [this](const SC_SHOP_INFO& shop) { showRefresh(shop); }, .buysOneAtATime = true});
    RequestMark _refreshing{*this, kGoodsOnTheirWay};
    Amount _price = 0;
};

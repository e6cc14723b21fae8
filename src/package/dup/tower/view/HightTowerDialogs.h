/*
 * Declares the star filter, the star shop and the unlock notice of the high tower. The two views
 * with tabs create their strip along with the view and show it in active(); their lists are filled
 * only by a choice of tab or by a global event.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/RequestMark.h"
#include "package/common/TabStrip.h"
#include "package/dup/tower/DupTowerScreens.h"
#include "package/dup/tower/model/vo/HightTowerRecords.h"
#include "platform/qx/List.h"

/// The cleared floors with one star, and those with two.
class HightTowerScreenView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hight_tower_screen.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void showFloors();

    // Created after the BaseView part is constructed, which findNumbered() needs to look up the
    // tabs.
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
};

/// Sells to those who have earned enough stars.
class HightTowerShopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hight_tower_shop.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void showGoodsOf(int tab);
    void fillCell(Widget& cell, const HightTowerGoodVo& goods);
    void buy(const HightTowerGoodVo& goods);
    void request(int goodsId, Amount count);

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    // Covers one order at a time, from request() until the shop's update event.
    RequestMark _buying{*this};
};

/// Tells that the high tower has opened.
class HightTowerUnlockView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/advance_tower_unlock.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void deactive() override;
};

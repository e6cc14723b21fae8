#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/TabStrip.h"
#include "package/heaven/HeavenScreens.h"
#include "package/heaven/HeavenTables.h"
#include "platform/qx/List.h"

struct ShopItemVo;

/// Sells for the currency of the heaven dungeon. What it offers depends on how far the player has come there.
class HeavenShopView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_heaven_view.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void chooseTab(int shopType);
    void showGoodsOf(int shopType, ScrollPosition position);
    void refreshCells() { _list->refreshItems(); }
    void fillCell(Widget& cell, int index);

    ShopItemVo getOffer(int index) const;
    void buy(int index);
    void buyOne(int index, Amount price);

    Ref<CostSlot> _money;
    Ref<List> _list = find<List>("pgv1");
    int _shopType = 0;
    std::vector<HeavenGoodsCfg> _dataList;
};

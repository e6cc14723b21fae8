#pragma once

#include "package/activity/ActivityScreens.h"
#include "package/shop/view/ShopBuyTipsView.h"

/// The base class of a dialog that asks how many to buy for an item. It leaves the purchase to whoever has asked.
class ItemPurchaseView : public ShopBuyTipsView {
public:
    static constexpr auto UI_FILENAME = "ui/itemPurchase.ui";
    using ShopBuyTipsView::ShopBuyTipsView;
    void active(const ItemPurchaseArgs& args);
};

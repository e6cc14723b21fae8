#pragma once

#include "package/activity/ActivityScreens.h"
#include "package/shop/view/QuantityDialogs.h"

/// The base class of a dialog that asks how many to buy for an item. It leaves the purchase to whoever has asked.
class ItemPurchaseView : public AdventureBuyPoisonView {
public:
    static constexpr auto UI_FILENAME = "ui/itemPurchase.ui";
    using AdventureBuyPoisonView::AdventureBuyPoisonView;
    void active(const ItemPurchaseArgs& args);
};

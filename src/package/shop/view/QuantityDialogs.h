#pragma once

#include "package/common/CostSlot.h"
#include "package/common/QuantityPicker.h"
#include "package/shop/view/ShopBuyTipsView.h"

// Questions how many, for transactions that are no purchase in a shop.

/// Exchanges items by a recipe, as often as the player can pay for.
class ExchangeTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/exchange_item_tip.ui";
    using BaseView::BaseView;
    void active(const ExchangeTipsArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setBuyNum(Amount start);
    void showCosts(Amount count, Amount most);

    int _exchangeId = 0;
    Ref<QuantityPicker> _picker = QuantityPicker::create(find("wt_count"));
    Ref<CostSlot> _costs;
};

/// For the poison of the adventure. Its caller checks the money and buys.
class AdventureBuyPoisonView : public ShopBuyTipsView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_buy_poison.ui";
    using ShopBuyTipsView::ShopBuyTipsView;
    void active(const ShopBuyTipsArgs& args);
};

#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/QuantityPicker.h"
#include "package/shop/ShopScreens.h"

/// Asks how many to buy, and leaves the purchase to whoever has asked.
class ShopBuyTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/buy_item_tip.ui";
    using BaseView::BaseView;
    void active(const ShopBuyTipsArgs& args);

protected:
    void ask(const ShopBuyTipsArgs& args, Amount most);

private:
    void bindAllEvents() override;
    void confirm();

    Ref<QuantityPicker> _picker = QuantityPicker::create(find("wt_count"));
    Callback<void(Amount)> _callBack;
};

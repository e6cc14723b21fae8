/*
 * Declares the sale dialog for one stack. `active` stores the item, which both the price and the
 * sale then read, so it has to run before either.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/QuantityPicker.h"
#include "package/tips/TipsScreens.h"

/// Sells some of one stack.
class TipsSellItemView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/sell_item.ui";
    using BaseView::BaseView;
    void active(const TipsSellItemArgs& args);

private:
    void bindAllEvents() override;
    void showPrice(Amount count);
    void sell();

    Ref<QuantityPicker> _picker = QuantityPicker::create(find("wt_count"));
    Ref<ItemVo> _itemInfo;
};

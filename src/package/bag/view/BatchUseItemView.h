/*
 * Declares a dialog whose picker is created with the view, while its item is null until active
 * supplies one and is replaced at each opening.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/bag/BagScreens.h"
#include "package/common/QuantityPicker.h"

/// Asks how many of a stack to use.
class BatchUseItemView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/batchUseItem.ui";
    using BaseView::BaseView;
    void active(const BagItemArgs& args);

private:
    void bindAllEvents() override;

    Ref<QuantityPicker> _picker = QuantityPicker::create(find("wt_count"));
    Ref<ItemVo> _itemVo;
};

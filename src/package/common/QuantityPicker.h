#pragma once

#include <optional>

#include "base/Ids.h"
#include "base/Object.h"
#include "platform/qx/Fwd.h"

struct QuantityRange {
    /// The count runs from the first to the second; with 0 there is nothing to choose.
    Amount least = 1, most = 1;
    Amount start = 1;
    /// Of the buttons.
    Amount step = 1;
    /// A lower ceiling with a reason, such as free room: plus stays enabled there and calls `onCapped`.
    std::optional<Amount> cap;
    Callback<> onCapped;
    /// Also called with the starting count.
    Callback<void(Amount)> onChange;
    /// Whether a slider between two counts stands for the lower one.
    bool slidesDown = false;
};

/// Lets the player choose a count. It drives "ui/quantitySlider.ui", "ui/quantityInput.ui", or any widget that holds
/// "btn_minus" and "btn_add" and some of "btn_max", "sld_count", "edit_count" and "lab_count".
class QuantityPicker : public Object {
public:
    static Ref<QuantityPicker> create(const Ref<Widget>& root);
    explicit QuantityPicker(const Widget& root);

    void reset(QuantityRange range);
    Amount getCount() const { return _count; }
    void setCount(Amount count);

private:
    Amount top() const;
    void add();
    void placeThumb();
    void onSlid();
    void onTyped();

    Ref<Widget> _minus, _add;
    Ref<Slider> _slider;
    Ref<EditBox> _input;
    Ref<Label> _label;
    QuantityRange _range;
    Amount _count = 1;
};

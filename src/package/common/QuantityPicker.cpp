#include "package/common/QuantityPicker.h"

#include <cmath>

#include "base/Numbers.h"
#include "base/Text.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/Label.h"
#include "platform/qx/Slider.h"

namespace {

/// The stretch of the slider's values, which stands for the counts.
double spanOf(const Slider& slider) {
    return slider.getMaxValue() - slider.getMinValue();
}

void setUsable(Widget& button, bool usable) {
    button.setEnabled(usable);
    button.setGray(!usable);
}

}  // namespace

QuantityPicker::QuantityPicker(const Widget& root)
    : _minus(root.find("btn_minus")),
      _add(root.find("btn_add")),
      _slider(root.findOptional<Slider>("sld_count")),
      _input(root.findOptional<EditBox>("edit_count")),
      _label(root.findOptional<Label>("lab_count")) {}

Ref<QuantityPicker> QuantityPicker::create(const Ref<Widget>& root) {
    const auto picker = make<QuantityPicker>(*root);
    QuantityPicker& self = *picker;
    const auto on = [&self](const Ref<Widget>& widget, WidgetEvent event, auto handler) {
        if (widget) widget->setEventHandler(event, self.whileAlive(handler));
    };
    on(self._minus, WidgetEvent::Clicked, [&self] { self.setCount(self._count - self._range.step); });
    on(self._add, WidgetEvent::Clicked, [&self] { self.add(); });
    on(root->findOptional("btn_max"), WidgetEvent::Clicked, [&self] { self.setCount(self.top()); });
    on(self._slider, WidgetEvent::ValueChanged, [&self] { self.onSlid(); });
    on(self._input, WidgetEvent::TextChanged, [&self] { self.onTyped(); });
    return picker;
}

void QuantityPicker::reset(QuantityRange range) {
    _range = std::move(range);
    // Where each count has a whole position, a touch lands on one, so that the thumb need not be met to the pixel.
    if (_slider) _slider->setStep(static_cast<double>(_range.most) <= spanOf(*_slider) ? 1 : 0);
    setCount(_range.start);
}

Amount QuantityPicker::top() const {
    return std::min(_range.most, _range.cap.value_or(_range.most));
}

void QuantityPicker::setCount(Amount count) {
    _count = std::max(std::min(count, top()), std::min(_range.least, _range.most));
    setUsable(*_minus, _count > _range.least);
    setUsable(*_add, _count < _range.most);
    if (_slider) placeThumb();
    if (_input) _input->setText(toText(_count));
    if (_label) _label->setText(_count);
    _range.onChange(_count);
}

void QuantityPicker::add() {
    if (_count >= top() && top() < _range.most) return _range.onCapped();
    setCount(_count + _range.step);
}

/// Rounded the other way than a touch is, since one on the resting thumb must change nothing.
void QuantityPicker::placeThumb() {
    const double value = _slider->getMinValue() + spanOf(*_slider) * fractionOf(_count, _range.most);
    _slider->setValue(_range.slidesDown ? std::ceil(value) : std::floor(value));
}

void QuantityPicker::onSlid() {
    const double count = (_slider->getValue() - _slider->getMinValue()) * _range.most / spanOf(*_slider);
    setCount(_range.slidesDown ? floorToInt64(count) : ceilToInt64(count));
}

void QuantityPicker::onTyped() {
    const std::string typed = _input->getText();
    setCount(typed.empty() ? _range.least : parseInteger(typed).value_or(top()));
    // An emptied box stays empty for the next digit; its placeholder shows what that stands for.
    if (typed.empty()) _input->setText("");
}

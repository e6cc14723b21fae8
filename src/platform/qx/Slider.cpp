/*
 * Maps a finger's place along the bar to a stepped value, hands it to the inherited setter, and
 * draws the thumb at the ratio that the base class reports back.
 */
#include "platform/qx/Slider.h"

#include <algorithm>

namespace qx {

namespace {

constexpr double kLeastTouchSize = 64;

}  // namespace

// Reaches half a thumb beyond each end, so the thumb can be gripped at the extremes: a horizontal
// bar 200 wide with a thumb of 44 takes x from -22 to 222. Across the bar it is at least 64.
Rect Slider::touchArea() const {
    const Size size = isVertical() ? Size(std::max(getWidth(), kLeastTouchSize), getHeight() + _thumbSize.height)
                                   : Size(getWidth() + _thumbSize.width, std::max(getHeight(), kLeastTouchSize));
    const Vec2 origin = getSize().center() - size.center();
    return {origin.x, origin.y, size.width, size.height};
}

void Slider::onTouch(WidgetEvent event, Vec2 screenPoint) {
    if (event != WidgetEvent::TouchBegan && event != WidgetEvent::TouchMoved) return;
    const Vec2 local = convertToNodeSpace(screenPoint);
    const double ratio = clampFinite(isVertical() ? local.y / getHeight() : local.x / getWidth(), 0, 1);
    double distance = ratio * (getMaxValue() - getMinValue());
    // The far end skips the rounding so that the maximum stays reachable: a range of 10 in steps
    // of 3 would otherwise stop at 9.
    if (_step > 0 && ratio < 1) distance = std::round(distance / _step) * _step;
    const double before = getValue();
    setValue(getMinValue() + distance);
    if (getValue() != before) fireEvent(WidgetEvent::ValueChanged);
}

void Slider::drawContent(DrawList& list, const Paint& paint) {
    ProgressBar::drawContent(list, paint);
    const Vec2 middle =
        isVertical() ? Vec2(getWidth() / 2, getHeight() * getRatio()) : Vec2(getWidth() * getRatio(), getHeight() / 2);
    const Vec2 origin = middle - _thumbSize.center();
    _thumb.draw(list, paint, {origin.x, origin.y, _thumbSize.width, _thumbSize.height});
}

void Slider::copyFrom(const Widget& source) {
    ProgressBar::copyFrom(source);
    const auto& other = static_cast<const Slider&>(source);
    _thumb = other._thumb;
    _thumbSize = other._thumbSize;
    _step = other._step;
}

}  // namespace qx

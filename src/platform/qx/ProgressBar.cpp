/*
 * Draws a bar over the widget's own picture, resized or cut to the share of the range that the
 * value has reached; the numbers are stored as given and limited only when read.
 */
#include "platform/qx/ProgressBar.h"

#include <algorithm>

#include "platform/engine/DrawList.h"

namespace qx {

double ProgressBar::getValue() const {
    // The upper bound is at least _min, so the clamp never gets crossed bounds: a range from 10 to
    // 5 reads as 10.
    return clampFinite(_value, _min, std::max(_min, _max));
}

void ProgressBar::setProgress(double value, double max) {
    _value = value;
    _max = max;
}

double ProgressBar::getRatio() const {
    return _max > _min ? clampFinite((_value - _min) / (_max - _min), 0, 1) : 0;
}

void ProgressBar::drawContent(DrawList& list, const Paint& paint) {
    Widget::drawContent(list, paint);
    const double ratio = getRatio();
    if (ratio <= 0) return;
    const Rect full{_inset, _inset, getWidth() - 2 * _inset, getHeight() - 2 * _inset};
    Rect shown = full;
    (_vertical ? shown.height : shown.width) *= ratio;
    // A nine-slice keeps its rounded end at any length; any other picture would be squeezed, so it is cut.
    if (_bar.isNineSlice()) return _bar.draw(list, paint.tinted(_barTint), shown);
    // The bar keeps its full size and the clip shows its share: at a ratio of 0.25, a track 200
    // wide with an inset of 10 shows 45 of 180.
    list.pushClip(paint, shown);
    _bar.draw(list, paint.tinted(_barTint), full);
    list.popClip();
}

void ProgressBar::copyFrom(const Widget& source) {
    Widget::copyFrom(source);
    const auto& other = static_cast<const ProgressBar&>(source);
    _bar = other._bar;
    _barTint = other._barTint;
    _value = other._value;
    _min = other._min;
    _max = other._max;
    _inset = other._inset;
    _vertical = other._vertical;
}

}  // namespace qx

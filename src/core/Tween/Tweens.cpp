/*
 * Applies the eased value of a tween to one property of a widget. `setData` stores the range and
 * the widget, `TweenBase` calls `onUpdate`, and that passes the value to the `apply` of the
 * concrete class. Back easings give values outside 0 to 1, so a property can pass `_from` or `_to`
 * on the way.
 */
#include "core/Tween/Tweens.h"

#include <cmath>

#include "base/Log.h"
#include "base/Numbers.h"
#include "base/Text.h"
#include "platform/qx/Label.h"

void WidgetTween::setUp(const Ref<Widget>& widget, double duration, Callback<> onFinish, double delay) {
    _node = widget;
    setDuration(duration);
    setDelay(delay);
    setFinish(std::move(onFinish));
}

void WidgetTween::doUpdate(double seconds) {
    const Ref<Widget> widget = _node.lock();
    // Checked before the base looks at `_enable`, so an idle or paused tween goes too once its
    // widget is gone.
    widget && !widget->isDestroyed() ? TweenBase::doUpdate(seconds) : dispose();
}

void WidgetTween::onUpdate(double value, bool) {
    if (const Ref<Widget> widget = _node.lock()) apply(*widget, value);
}

void WidgetTween::logRange(double from, double to) const {
    const Ref<Widget> widget = _node.lock();
    logInfo("node = {} , from = {} , to = {} , duration = {}", widget ? widget->getName() : "", toText(from),
            toText(to), toText(getDuration()));
}

void WidgetTween::logRange(Vec2 from, Vec2 to) const {
    logInfo("from = ({},{},0) | to = ({},{},0)", toText(from.x), toText(from.y), toText(to.x), toText(to.y));
}

void TweenAlpha::apply(Widget& widget, double value) {
    widget.setAlpha(lerp(_from, _to, value));
}

void TweenHeight::apply(Widget& widget, double value) {
    widget.setHeight(std::floor(lerp(_from, _to, value)));
}

void TweenHeightAndPosY::onTargetSet(Widget& widget) {
    _startPos = widget.getPositionY();
}

void TweenHeightAndPosY::apply(Widget& widget, double value) {
    widget.setHeight(std::floor(lerp(_from, _to, value)));
    // From 100 to 160 with a start of 300, halfway gives height 130 and y 270.
    widget.setPositionY(std::floor(_startPos - std::floor((_to - _from) * value)));
}

void TweenNumber::apply(Widget& widget, double value) {
    _curValue = floorToInt64(lerp(_from, _to, value));
    // `TweenNumber` accepts only a `Label` as its target, which makes the cast valid.
    static_cast<Label&>(widget).setText(toText(_curValue));
}

void TweenPosition::apply(Widget& widget, double value) {
    // Written out because `lerp` takes only doubles.
    widget.setPosition(_from * (1 - value) + _to * value);
}

void TweenRotate::apply(Widget& widget, double value) {
    widget.setRotation(lerp(_from, _to, value));
}

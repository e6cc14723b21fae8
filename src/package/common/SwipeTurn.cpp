/*
 * Turns a widget's touch events into page turns. The beginning of a touch resets the state and
 * notes whether turning is allowed; moves then measure the way from the start point until it
 * exceeds the length.
 */
#include "package/common/SwipeTurn.h"

#include "core/utils/ScreenAdapter.h"

Ref<SwipeTurn> SwipeTurn::create(const Ref<Widget>& widget, Callback<void(int)> onTurn, double length) {
    const auto swipe = make<SwipeTurn>();
    swipe->_onTurn = std::move(onTurn);
    swipe->_length = length;
    widget->setEventHandler(WidgetEvent::TouchBegan, swipe->whileAlive([&self = *swipe] { self.onBegan(); }));
    widget->setEventHandler(WidgetEvent::TouchMoved,
                            swipe->whileAlive([&self = *swipe](const WidgetEventArgs& touch) { self.onMoved(touch); }));
    return swipe;
}

void SwipeTurn::onBegan() {
    _mayTurn = _isEnabled;
    _hasSwiped = false;
}

void SwipeTurn::onMoved(const WidgetEventArgs& touch) {
    const double way = (touch.point.x - touch.startPoint.x) / ScreenAdapter::get().UIScale;
    if (_hasSwiped || std::abs(way) <= _length) return;
    _hasSwiped = true;
    // A finger moving left gives a negative way, hence 1.
    if (_mayTurn) _onTurn(way < 0 ? 1 : -1);
}

#pragma once

#include "base/Object.h"
#include "platform/qx/Widget.h"

/// Turns pages by a swipe across a widget: once for each touch, as soon as the finger has gone far enough sideways.
/// What lies on the widget has to let touches through.
class SwipeTurn : public Object {
public:
    /// `onTurn` gets 1 for the next page, and -1 for the one before. A swipe is longer than `length`.
    static Ref<SwipeTurn> create(const Ref<Widget>& widget, Callback<void(int)> onTurn, double length = 20);

    /// A touch that begins while it is off turns nothing, however long it lasts.
    void setEnabled(bool enabled) { _isEnabled = enabled; }
    /// Whether the last touch was a swipe, and so no tap on what lies there.
    bool hasSwiped() const { return _hasSwiped; }

private:
    void onBegan();
    void onMoved(const WidgetEventArgs& touch);

    Callback<void(int)> _onTurn;
    double _length = 0;
    bool _isEnabled = true, _mayTurn = false, _hasSwiped = false;
};

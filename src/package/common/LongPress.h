#pragma once

#include "base/Callback.h"
#include "base/Geometry.h"
#include "platform/qx/Fwd.h"

/// A touch is one of three things: a tap, a long press or a drag.
struct PressHandlers {
    Callback<> onTap;
    /// Runs while the finger is still down.
    Callback<> onLongPress;
    double seconds = 0.8;
    /// A finger that strays further along either axis drags, also where nothing follows it.
    double dragDistance = 20;
    /// Each gets the finger's point on the screen.
    Callback<void(Vec2)> onDragBegan, onDragMoved, onDragEnded;
};

/// Has the widget tell the three apart, in place of its earlier touch and click handlers. A touch that is under way
/// goes on with the new ones.
void bindPress(const Ref<Widget>& widget, const PressHandlers& handlers);
/// What is left of the touch that is under way calls no handler.
void cancelPress();

#pragma once

#include "core/base/EventDispatcher.h"

/// What an object that is no widget tells its own listeners about a touch on it.
struct ObjectTouch {
    enum Phase { Touch_began, Touch_ended, Touch_out };
    Phase etype = Touch_began;
};

EVENT(TouchEvent, ObjectTouch)

/// Calls `handler`, a method of `target` or a lambda, whenever a touch ends on `object`.
template <class Handler>
void bindClickEvent(EventDispatcher& object, Object& target, Handler handler) {
    object.addEventListener(Event::TouchEvent, target, [&target, handler](const ObjectTouch& touch) mutable {
        if (touch.etype == ObjectTouch::Touch_ended) callHandler(target, handler, touch);
    });
}

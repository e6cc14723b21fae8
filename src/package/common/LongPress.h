#pragma once

#include "base/Callback.h"
#include "platform/qx/Fwd.h"

struct PressHandlers {
    Callback<> onTap;
    /// Runs while the finger is still down. That touch is then no tap.
    Callback<> onLongPress;
    double seconds = 1;
};

/// Has the widget tell a tap from a long press, in place of earlier such handlers and of its click handler.
void bindPress(const Ref<Widget>& widget, const PressHandlers& handlers);

#pragma once

#include "platform/qx/Widget.h"

/// Something on the main screen that the tutorial can point at.
struct MainUITarget {
    Ref<Widget> widget;
    /// In screen units.
    Vec2 position;

    static MainUITarget centerOf(const Ref<Widget>& widget) { return {widget, widget->getScreenRect().center()}; }
};

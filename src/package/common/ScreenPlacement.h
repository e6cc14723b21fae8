#pragma once

#include "base/Geometry.h"
#include "platform/qx/Fwd.h"

/// Puts the widget's lower left corner at a point of the screen, or as near to it as keeps the widget on the screen.
void placeInsideScreen(Widget& widget, Vec2 corner);

/// Moves a group at the top of a screen down by that distance, on a phone with a notch.
void clearNotch(Widget& group, double distance);
/// The same for content that reaches down to the foot of the screen: it becomes shorter.
void startBelowNotch(Widget& content, double distance);

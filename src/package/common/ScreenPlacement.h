#pragma once

#include "base/Geometry.h"
#include "platform/qx/Fwd.h"

/// Puts the widget's lower left corner at a point of the screen, or as near to it as keeps the widget on the screen.
void placeInsideScreen(Widget& widget, Vec2 corner);

/// Moves a group at the top of a screen down by that distance, on a phone with a notch.
void clearNotch(Widget& group, double distance);
/// For the top of a column: shows an empty widget there, on such a phone, which everything below steps down by.
void showNotchSpace(Widget& space);

#pragma once

#include "base/Geometry.h"
#include "platform/qx/Fwd.h"

/// The measures that depend on the display, which a layout cannot know.
namespace FrameGeometry {

/// The display between the money bar and the bottom bar, less `band` at its top, in design units.
Rect betweenBars(double band = 0);
/// All below the money bar, for screens that hide the bottom bar.
Rect belowMoneyBar();
/// Lays the widget over that part of its parent and arranges its children anew.
void cover(Widget& widget, Rect area);
/// Lays a page over its area. On a tablet the bars are taller and leave it less height than on a phone, so it is drawn
/// that much smaller, and has more width to fill. `steady` is the height of what else stands above or below the area
/// and is as tall on a phone.
void fitPage(Widget& page, Rect area, double steady = 0);

}  // namespace FrameGeometry

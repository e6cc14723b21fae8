/*
 * Corrects positions by what is measured at the moment of the call, against the configured screen
 * size or for a notch.
 */
#include "package/common/ScreenPlacement.h"

#include "base/Numbers.h"
#include "core/Config.h"
#include "core/GameHooks.h"
#include "package/viewmaster/FrameGeometry.h"
#include "platform/qx/Widget.h"

void placeInsideScreen(Widget& widget, Vec2 corner) {
    const Rect box = widget.getScreenRect();
    const Vec2 inside{clampTo(corner.x, 0, Config::get().width - box.width),
                      clampTo(corner.y, 0, Config::get().height - box.height)};
    // Moves by the difference between the corners, so the widget's anchor doesn't matter.
    widget.setScreenPosition(widget.getScreenPosition() + inside - box.origin());
}

void clearNotch(Widget& group, double distance) {
    // Relative to the present position: a second call moves the group down again.
    if (GameHooks::get().isIphoneBorder()) group.setPositionY(group.getPositionY() - distance);
}

void startBelowNotch(Widget& content, double distance) {
    if (!GameHooks::get().isIphoneBorder()) return;
    const Rect area = content.getBoundingBox();
    // The lower edge stays, and the height is lost at the top.
    FrameGeometry::cover(content, {area.x, area.y, area.width, area.height - distance});
}

/*
 * Fits a ground between the bars and a little way under the bottom one.
 */
#include "package/nationalwar/view/NationalWarGround.h"

#include "core/utils/ScreenAdapter.h"
#include "package/viewmaster/FrameGeometry.h"
#include "platform/qx/Widget.h"

void layNationalGround(Widget& ground) {
    /// The part of the bottom bar that lets the ground through.
    constexpr double kBarTop = 0.25;
    const ScreenAdapter& screen = ScreenAdapter::get();
    const double hidden = screen.mainuiBottomHeight * kBarTop;
    Rect area = FrameGeometry::betweenBars();
    // The lower edge moves down and the height grows by the same amount, so the upper edge stays.
    area = {area.x, area.y - hidden, area.width, area.height + hidden};
    ground.setScale(screen.heightScale);
    ground.setPosition(area.center());
    // Divided by the scale set above: an area 900 high at scale 1.5 gets a size of 600 and still
    // covers 900.
    ground.setSize(area.width / screen.heightScale, area.height / screen.heightScale);
    ground.restack();
}

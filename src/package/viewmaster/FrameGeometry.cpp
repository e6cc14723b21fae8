/*
 * Turns the display's measures into areas and lays widgets over them. `cover` keeps the scale at
 * 1, while `fitPage` works out a smaller one where the bars have grown; both end in `lay`, which
 * divides the size by the scale so that the drawn widget still fills its area.
 */
#include "package/viewmaster/FrameGeometry.h"

#include "core/utils/ScreenAdapter.h"
#include "platform/qx/Widget.h"

namespace {

void lay(Widget& widget, Rect area, double scale) {
    const Vec2 anchor = widget.getAnchorPoint();
    const Size size{area.width / scale, area.height / scale};
    // The position is that of the anchor: a centred anchor in a 700 by 900 area at (0, 100) lands
    // on (350, 550).
    widget.setPosition(area.x + area.width * anchor.x, area.y + area.height * anchor.y);
    if (widget.getContentSize() == size) return;
    widget.setSize(size);
    widget.restack();
}

}  // namespace

Rect FrameGeometry::betweenBars(double band) {
    const ScreenAdapter& screen = ScreenAdapter::get();
    const double top = screen.adjustDesignSize.height - screen.moneyBarHeight - band;
    return {0, screen.mainuiBottomHeight, screen.adjustDesignSize.width, top - screen.mainuiBottomHeight};
}

Rect FrameGeometry::belowMoneyBar() {
    const ScreenAdapter& screen = ScreenAdapter::get();
    const double height = screen.adjustDesignSize.height - screen.moneyBarHeight - screen.notchBottom;
    return {0, screen.notchBottom, screen.adjustDesignSize.width, height};
}

void FrameGeometry::cover(Widget& widget, Rect area) {
    lay(widget, area, 1);
}

void FrameGeometry::fitPage(Widget& page, Rect area, double steady) {
    const ScreenAdapter& screen = ScreenAdapter::get();
    const double growing = screen.adjustDesignSize.height - area.height - steady;
    // With a display height of 1280, an area of 1000 and 80 steady, 200 grows. At a `widthScale`
    // of 1.25 a fifth of that, 40, is the loss, so the scale is 1000 / 1040, about 0.96. At 1
    // nothing is lost.
    const double scale = area.height / (area.height + growing * (1 - 1 / screen.widthScale));
    page.setScale(scale);
    lay(page, area, scale);
}

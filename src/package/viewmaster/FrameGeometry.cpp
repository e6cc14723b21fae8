#include "package/viewmaster/FrameGeometry.h"

#include "core/utils/ScreenAdapter.h"
#include "platform/qx/Widget.h"

Rect FrameGeometry::betweenBars(double band) {
    const ScreenAdapter& screen = ScreenAdapter::get();
    const double top = screen.adjustDesignSize.height - screen.moneyBarHeight - band;
    return {0, screen.mainuiBottomHeight, screen.adjustDesignSize.width, top - screen.mainuiBottomHeight};
}

Rect FrameGeometry::belowMoneyBar() {
    const ScreenAdapter& screen = ScreenAdapter::get();
    return {0, 0, screen.adjustDesignSize.width, screen.adjustDesignSize.height - screen.moneyBarHeight};
}

void FrameGeometry::cover(Widget& widget, Rect area) {
    const Vec2 anchor = widget.getAnchorPoint();
    widget.setPosition(area.x + area.width * anchor.x, area.y + area.height * anchor.y);
    if (widget.getContentSize() == area.size()) return;
    widget.setSize(area.size());
    widget.restack();
}

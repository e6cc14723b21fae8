/*
 * Fits the design to the screen and adjusts the bars, where `fit` must run before
 * `makeRoomForNotch`, or its scaling would stretch the room for the notch as well.
 */
#include "core/utils/ScreenAdapter.h"

#include <algorithm>

#include "base/Error.h"
#include "core/ui/UIDefine.h"
#include "platform/qx/Widget.h"

void ScreenAdapter::fit(Size frame, Size design) {
    // A side of 0 would lead to divisions by zero below.
    require(frame.width > 0 && frame.height > 0, "a screen of {} x {} has no area", frame.width, frame.height);
    const double across = frame.width / design.width, down = frame.height / design.height;
    // The tighter side decides, so the whole design stays visible. A frame of 1080 x 2400 gives
    // 1.5 and 1.875, hence a `UIScale` of 1.5, a `heightScale` of 1.25 and a full size of 720 x
    // 1600.
    UIScale = std::min(across, down);
    widthScale = across / UIScale;
    heightScale = down / UIScale;
    noborderScale = std::max(widthScale, heightScale);
    adjustDesignSize = {design.width * widthScale, design.height * heightScale};
    reset();
}

void ScreenAdapter::reset() {
    moneyBarHeight *= widthScale;
    mainuiTopHeight *= widthScale;
    mainuiBottomHeight *= widthScale;
}

void ScreenAdapter::makeRoomForNotch(double frameWidth) {
    constexpr double kWidestSmallNotchPhone = 828, kLargePhoneExtra = 18;
    notchTop = -UI_BORDER_HEIGHT + (frameWidth > kWidestSmallNotchPhone ? kLargePhoneExtra : 0);
    notchBottom = UI_BORDER_BOTTOM_HEIGHT;
    moneyBarHeight += notchTop;
    mainuiBottomHeight += notchBottom;
}

void ScreenAdapter::scaleToWith(Node& widget) const {
    widget.setScale(widthScale);
}

void ScreenAdapter::scaleToHeight(Node& widget) const {
    widget.setScale(heightScale);
}

void ScreenAdapter::scaleToNoBorder(Node& widget) const {
    widget.setScale(noborderScale);
}

void ScreenAdapter::sizeToFull(Widget& widget) const {
    widget.setSize(adjustDesignSize);
}

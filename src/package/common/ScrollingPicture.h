#pragma once

#include <string>

#include "platform/qx/Fwd.h"

/// A landscape that passes by: two copies of one picture, side by side, scroll without an end. A member of the view:
///
///     ScrollingPicture _back{find("img_bg1"), find("img_bg2"), 0.75};   // both with their anchor at the bottom left
///
///     _back.show(picture);     // at first
///     _back.scroll();          // every frame
struct ScrollingPicture {
    Ref<Widget> first, second;
    /// In units a frame.
    double speed = 0;
    double scrolled = 0;

    void show(const std::string& picture);
    void scroll() { scrollBy(speed); }

private:
    void scrollBy(double distance);
};

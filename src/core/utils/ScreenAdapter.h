#pragma once

#include "base/Context.h"
#include "base/Geometry.h"
#include "platform/qx/Fwd.h"

class Node;

/// How the design fits the device's screen, and the heights of the fixed bars in design units. Start-up sets the values
/// once; screens read them.
class ScreenAdapter : public LazyService<ScreenAdapter> {
public:
    /// Screen units to a design unit.
    double UIScale = 1;
    /// How much wider, and how much taller, the screen is than the design. One of the two is always 1.
    double widthScale = 1, heightScale = 1;
    /// Makes a background of the design's size cover the whole screen.
    double noborderScale = 1;
    /// The whole screen in design units.
    Size adjustDesignSize{720, 1280};

    double moneyBarHeight = 60;
    double mainuiTopHeight = 110;
    double mainuiBottomHeight = 128;
    double fullScreenTopHeight = 80;
    /// What a notch keeps free above the money bar and below the bottom bar. `moneyBarHeight` and `mainuiBottomHeight`
    /// contain it.
    double notchTop = 0, notchBottom = 0;

    /// The start-up sizing: sets the scales and `adjustDesignSize`, then calls `reset`.
    void fit(Size frame, Size design = {720, 1280});

    void setUIScale(double scale) { UIScale = scale; }
    void setWidthScale(double scale) { widthScale = scale; }
    void setHeightScale(double scale) { heightScale = scale; }
    void setNoBorderScale(double scale) { noborderScale = scale; }
    void setMoneyBarHeight(double height) { moneyBarHeight = height; }
    void setMainUITopHeight(double height) { mainuiTopHeight = height; }
    void setMainUIBottomHeight(double height) { mainuiBottomHeight = height; }
    /// The bars stretch to the screen's width and so grow taller. Once a run: a second call scales them again.
    void reset();
    /// Moves both bars inwards. Once a run, when the phone is known to have a notch; the width is in pixels.
    void makeRoomForNotch(double frameWidth);

    void scaleToWith(Node& widget) const;
    void scaleToHeight(Node& widget) const;
    void scaleToNoBorder(Node& widget) const;
    void sizeToFull(Widget& widget) const;
};

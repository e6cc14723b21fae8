/*
 * Draws the tiers when its tab becomes active and again when the VIP data changes, with no state
 * of its own.
 */
#pragma once

#include "package/viewmaster/TabPageView.h"
#include "package/vip/VIPScreens.h"

/// Sells diamonds.
class VIPRechargeView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/vipRecharge.ui";
    using TabPageView::TabPageView;
    void active() { redraw(); }

private:
    void addAllGlobalEventHandler() override;
    void redraw();
};

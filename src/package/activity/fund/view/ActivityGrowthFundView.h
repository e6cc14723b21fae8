/*
 * Declares the growth fund's page, which keeps what its click handlers need between packets.
 */
#pragma once

#include "package/activity/fund/ActivityFundProtocol.h"
#include "package/activity/fund/ActivityFundScreens.h"
#include "package/activity/view/ActivityPage.h"

/// The fund that pays as the player's level rises.
class ActivityGrowthFundView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_growth_fund.ui";
    using ActivityPage::ActivityPage;

private:
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void redraw(const SC_FUND_INFO& fund);
    void fillLevel(Widget& row, const GrowthFundAward& award);

    // Taken from the last packet and checked before a claim.
    bool _isBought = false;
    // What the buy button pays for, 0 until the first packet.
    int _payId = 0;
};

/*
 * Declares the month card page, which is drawn from the card packet and asks for the daily award.
 */
#pragma once

#include "package/activity/card/ActivityCardProtocol.h"
#include "package/activity/card/ActivityCardScreens.h"
#include "package/activity/view/ActivityPage.h"

/// The card that pays diamonds every day, once enough has been topped up.
class ActivityMonthCardView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityMonthCard.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    bool followsRedCount() const override { return true; }
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    // Calls either showProgress or showAward, never both.
    void redraw(const SC_MONTH_CARD_INFO& card);
    void showProgress(const SC_MONTH_CARD_INFO& card);
    void showAward(const SC_MONTH_CARD_INFO& card);
    void onClaim();

    // From the latest packet, for onClaim. Inactive until one has arrived.
    MonthCardState _state{};
};

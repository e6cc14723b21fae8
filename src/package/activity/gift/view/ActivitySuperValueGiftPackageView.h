/*
 * Declares a page that fills itself from the activity's progress list and keeps the price between
 * drawing and purchase.
 */
#pragma once

#include "package/activity/gift/OptionalGiftScreens.h"
#include "package/activity/view/ActivityPage.h"

/// A page that sells one pack for diamonds.
class ActivitySuperValueGiftPackageView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivitySuperValueGiftPackageView.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    TimeLeftLine getTimeLeftLine() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void redraw(const ActivityGoals& goals);
    /// Until midnight.
    void showDates();
    void showDayLeft();
    void buy();

    // Set by redraw() from the pack's second parameter; stays 0 until a pack has come.
    Amount _price = 0;
};

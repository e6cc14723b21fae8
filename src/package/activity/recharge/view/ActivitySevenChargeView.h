#pragma once

#include "package/activity/recharge/ActivityRechargeScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "platform/qx/List.h"

/// A page with an amount to recharge on each of seven days, and its award. The last day's stands apart.
class ActivitySevenChargeView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_seven_charge.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void show(const ActivityGoals& goals);
    /// The day that runs now, from 1. Days count from the activity's first hour, not from midnight.
    int getToday() const;
    void choose(int day);
    void showDays();
    void fillDay(Widget& cell, int day);
    void showChosen();

    Ref<List> _days = find<List>("pgv_daily_award");
    Ref<Widget> _lastDay = find("wt_seventh_award");
    ActivityGoals _goals;
    int _day = 1;
};

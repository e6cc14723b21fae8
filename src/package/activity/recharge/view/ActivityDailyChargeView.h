/*
 * Declares the view of the daily recharge rewards, which holds the last list received and shows
 * the reward of the chosen tab.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/recharge/ActivityRechargeProtocol.h"
#include "package/activity/recharge/ActivityRechargeScreens.h"
#include "package/common/TabStrip.h"

/// The two rewards for recharging today, a lower and a higher one.
class ActivityDailyChargeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_daily_charge.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override { onClick("btn_get", &ActivityDailyChargeView::press); }
    void addAllGlobalEventHandler() override;

    void update(const SC_DAILY_PAY_INFO& packet);
    void showReward(const DailyPayReward& reward);
    void press();

    // Built while the view is constructed, so "pgv_tabs" must already be found by then.
    Ref<TabStrip> _tabs = TabStrip::create(find<List>("pgv_tabs"));
    // Replaced by each packet. It is empty from `active` until the first one, which `update`
    // relies on.
    std::vector<DailyPayReward> _rewards;
};

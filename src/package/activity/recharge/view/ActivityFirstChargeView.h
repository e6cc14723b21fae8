#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/recharge/ActivityRechargeScreens.h"
#include "package/common/TabStrip.h"
#include "platform/qx/List.h"

struct FirstChargeInfoVo;
struct FirstChargeVo;

/// What the first recharges bring: two amounts to reach, each with an award for some days in a row.
class ActivityFirstChargeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/first_charge.ui";
    using BaseView::BaseView;
    void active(const FirstChargeArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    /// Null for a tab without a tier.
    const FirstChargeInfoVo* getTier() const;
    void choose();
    void redraw();
    void fillDay(Widget& cell, const FirstChargeVo& day);
    void press();
    void scrollBy(int days);
    void changeHeroes();

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("btn"));
    Ref<List> _days = find<List>("pgv_award");
    int _heroChanges = 0;
};

/*
 * Declares the page that trades a festival currency for awards. Its state comes from the last
 * panel, and the button depends on it.
 */
#pragma once

#include "package/activity/exchange/ActivityExchangeProtocol.h"
#include "package/activity/exchange/ActivityExchangeScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "platform/qx/List.h"

class CostSlot;

/// What a festival's currency buys, and the way to the shop that sells it.
class ActivityLimitChangeView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityLimitChange.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    void reportVisit() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    // The button's handler needs the currency's tid, which is not known before the first panel.
    void setUp() override { needsData(find("btn_change")); }

    void redraw(const SC_TIME_LIMIT_EXCHANGE_PANEL& panel);

    // The currency of the last panel, 0 until one has come.
    int _currencyTid = 0;
    Ref<CostSlot> _held;
};

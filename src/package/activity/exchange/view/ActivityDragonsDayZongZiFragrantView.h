/*
 * Declares a page that draws both of its tabs from a single stored BoatCollectInfo. The handlers
 * for boxes, exchanges and reminders edit that copy first and then call the drawing methods, which
 * read from it.
 */
#pragma once

#include "package/activity/exchange/ActivityExchangeEvents.h"
#include "package/activity/exchange/ActivityExchangeScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"
#include "package/common/TabStrip.h"
#include "platform/qx/List.h"

/// What the player collects uncovers a boat, with a box for each of its parts. A second tab has exchanges.
class ActivityDragonsDayZongZiFragrantView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityDragonsDayZongZiFragrant.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    // The values serve as tab positions and are remembered in the model, so their order must match
    // the tabs.
    enum Tab { kBoat, kExchange };

    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void redraw(const BoatCollectInfo& info);
    void onBox(const SC_YUNYING_BOAT_COLLECT_BOX_GAIN& answer);
    void onExchanged(const SC_YUNYING_BOAT_COLLECT_EXCHANGE& answer);

    void showTab(int tab);
    void showBoat();
    void fillBox(Widget& row, const BoatCollectBox& box, int index) const;
    void showExchanges();
    void fillExchange(Widget& row, const ActivityExchangeVo& exchange);
    void remind(int exchangeId, bool isOn);
    void showDots();

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    // Created by redraw, so it is unset until the first data.
    Ref<CostSlot> _held;
    // A copy, not a reference: box states, exchange counts and reminders are changed in it between
    // full updates.
    BoatCollectInfo _info;
};

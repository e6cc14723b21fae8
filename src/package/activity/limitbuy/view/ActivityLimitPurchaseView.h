/*
 * Declares the screen of the hero goals, which redraws itself from each packet it hears.
 */
#pragma once

#include "package/activity/limitbuy/ActivityLimitBuyScreens.h"
#include "package/activity/view/ActivityScreen.h"

struct SC_LIMIT_BUY_INFO;

/// Three goals, and the hero that they lead to.
class ActivityLimitPurchaseView : public ActivityScreen {
public:
    static constexpr auto UI_FILENAME = "ui/limit_purchase.ui";
    using ActivityScreen::ActivityScreen;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    // Replaces the content of every slot, so a packet must hold the full list of goals.
    void redraw(const SC_LIMIT_BUY_INFO& info);
    void fillGoal(Widget& slot, const ActivityProgressVo& goal);
    void showHero();

    // Found once, when the screen is built; the number of slots bounds how many goals can be seen.
    std::vector<Ref<Widget>> _slots = findNumbered("wt_item");
};

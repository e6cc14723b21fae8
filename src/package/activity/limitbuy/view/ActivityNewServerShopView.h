#pragma once

#include "package/activity/limitbuy/ActivityLimitBuyScreens.h"
#include "package/activity/view/ActivityScreen.h"

/// Packs that a new server sells, some each day.
class ActivityNewServerShopView : public ActivityScreen {
public:
    static constexpr auto UI_FILENAME = "ui/activity_new_server_shop.ui";
    using ActivityScreen::ActivityScreen;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void redraw(const ActivityGoals& packs);
};

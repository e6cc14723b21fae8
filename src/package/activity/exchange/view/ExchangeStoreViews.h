#pragma once

#include "package/activity/exchange/ActivityExchangeProtocol.h"
#include "package/activity/exchange/ActivityExchangeScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "platform/qx/List.h"

class CostSlot;

/// Items for others, each a number of times, with a box to be reminded of it.
class ActivityExchangeView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_exchange.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override { return {.hasArrow = true}; }
    bool followsRedCount() const override { return true; }
    void addAllGlobalEventHandler() override;

    void redraw(const SC_YUNYING_EXCHANGE_INFO& info);
    /// What the player has of it stands above the list, where all exchanges take the same.
    void showMaterial(std::optional<int> tid);
    void fill(Widget& row, const ActivityExchangeVo& exchange) const;

    Ref<List> _list = find<List>("pgv_item");
    Ref<CostSlot> _material;
};

/// The same without reminders. What is left comes as a number alone.
class ActivityGroceryStoreView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_grocery_store.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override { return {.hasArrow = true}; }
    bool followsRedCount() const override { return true; }
    void addAllGlobalEventHandler() override;

    void redraw();
    void fill(Widget& row, const VarietyStoreVo& goods) const;

    Ref<List> _list = find<List>("pgv_item");
    std::vector<VarietyStoreVo> _goods;
};

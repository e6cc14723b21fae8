/*
 * Shows an activity's shop as a dialog with a single tab page. The two dialog classes differ only
 * in the page name and activity ids they pass to the frame, which keeps both. The arguments reach
 * the page's `active`, where the shop id selects the goods.
 */
#pragma once

#include "package/shop/ShopScreens.h"
#include "package/shop/view/GoodsPage.h"
#include "package/viewmaster/DialogTabViewMaster.h"
#include "package/viewmaster/TabPageView.h"

/// The shop of an activity: a single page, named after the activity, for as long as that runs.
class ActivityShopFrame : public DialogTabViewMaster<ActivityShopArgs> {
protected:
    using Page = TabPageName<ActivityShopArgs>;
    /// It closes with any of `activities`.
    ActivityShopFrame(const ViewInit& init, Page page, std::vector<int> activities)
        : DialogTabViewMaster(init), _page(page), _activities(std::move(activities)) {}

private:
    void addAllGlobalEventHandler() override;
    std::vector<Tab> getTabList() override;
    void setTitle(std::string_view title) override;
    double getHeight() const override { return 840; }
    UIOpenEffect getOpenEffectType() const override { return LEFT_TO_RIGHT; }

    Page _page;
    std::vector<int> _activities;
};

class ShopActivityView : public ActivityShopFrame {
public:
    explicit ShopActivityView(const ViewInit& init)
        : ActivityShopFrame(init, UI::ShopLimitChange, {101, 102, 103, 104}) {}
};

class ShopActivityTwoView : public ActivityShopFrame {
public:
    // Activity 536 alone closes this dialog, while the other one hangs on four ids.
    explicit ShopActivityTwoView(const ViewInit& init) : ActivityShopFrame(init, UI::ShopYearBeastView, {536}) {}
};

/// What an activity gives for a currency of its own.
class ShopLimitChange : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/shop_limit_change.ui";
    using TabPageView::TabPageView;
    void active(const ActivityShopArgs& args);

private:
    // `_goods` starts out empty, so it has to be created before `active` first uses it.
    void setUp() override;
    void leadToMoney(const ShopItemVo& goods) const;

    MoneyType _moneyType{};
    Ref<GoodsPage> _goods;
};

class ShopYearBeastView : public TabPageView {
public:
    // The layout is that of `ShopLimitChange` too, so a change to it shows on both pages.
    static constexpr auto UI_FILENAME = "ui/shop_limit_change.ui";
    using TabPageView::TabPageView;
    // The shop id comes with the arguments, so one page can serve whichever shop the activity
    // names.
    void active(const ActivityShopArgs& args) { _goods->open(args.shop_id); }

private:
    void setUp() override;

    Ref<GoodsPage> _goods;
};

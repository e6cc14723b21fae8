#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/view/ActivityPage.h"
#include "package/activity/wish/ActivityWishScreens.h"
#include "platform/qx/List.h"

/// The red bags that the system has handed out.
class ActivityRedBagListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/system_redbag_list.ui";
    using BaseView::BaseView;
    void active() { redraw(); }

private:
    void addAllGlobalEventHandler() override;
    void redraw();
};

/// One of them: first closed, and then with the share of everybody who has opened it.
class ActivityRedBagView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/system_red_bag.ui";
    using BaseView::BaseView;
    void active(const ActivityRedBagArgs& args);

private:
    void bindAllEvents() override;
    void open();
    void showShares(const SC_OPEN_ACTIVITY_RED_BAG& opened, const std::string& icon);

    Ref<List> _shares = find<List>("pgv_shares");
    int _redBagId = 0;
};

/// Announces the red bags in a hall.
class ActivityRedBagNoticeView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityredbagTips.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    void requestData() override {}
};

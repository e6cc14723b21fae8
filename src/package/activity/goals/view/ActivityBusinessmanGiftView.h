#pragma once

#include "package/activity/goals/ActivityGoalsScreens.h"
#include "package/activity/view/ActivityPage.h"

/// Announces what merchants bring, and asks the server for nothing.
class ActivityBusinessmanGiftView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityredbagTips.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    void requestData() override {}
    void bindAllEvents() override;
};

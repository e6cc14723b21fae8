#pragma once

#include "package/activity/invite/ActivityInviteScreens.h"
#include "package/activity/view/ActivityPage.h"

/// A page that advertises a hero or a beauty.
class ActivityBhksView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_bhks.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void bindAllEvents() override;
    void setUp() override;
    /// All that it shows is known.
    void requestData() override {}
    bool promotesHero() const;
};

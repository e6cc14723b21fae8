#pragma once

#include "package/activity/signin/ActivitySignInScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "platform/qx/List.h"

/// The calendar of the welfare hall: an award for each day on which the player signs in.
class ActivitySigninView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activitySignin.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override { return {.hasArrow = true}; }
    bool followsRedCount() const override { return true; }
    void addAllGlobalEventHandler() override { hearGoals(&ActivitySigninView::redraw); }

    void redraw(const ActivityGoals& days);
    void fillDay(Widget& cell, const ActivityProgressVo& day, int index);
    void onDay(const ActivityProgressVo& day);
    void checkGuide(const ActivityProgressVo& firstDay);

    Ref<List> _days = find<List>("pgv1");
};

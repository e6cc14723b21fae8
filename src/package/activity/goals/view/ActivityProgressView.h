#pragma once

#include "package/activity/goals/ActivityGoalsScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/activity/view/GoalList.h"
#include "platform/qx/List.h"

/// The page of most activities: their goals, and for a ranking the way to its board and awards.
class ActivityProgressView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityProgress.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override { return {.hasArrow = true}; }
    bool followsRedCount() const override { return true; }
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void showRecharged();
    void openBoard() const;
    void word(Goal& goal, const ActivityProgressVo& record) const;

    Ref<GoalList> _goals = GoalList::create(
        *this, find<List>("pgv1"), [this](Goal& goal, const ActivityProgressVo& record) { word(goal, record); });
};

/*
 * Declares three activity pages that take their records from an event handler and draw them into
 * the list pgv1. The two pack pages fill that list themselves, while the goal page leaves it to a
 * GoalList and supplies the wording.
 */
#pragma once

#include "package/activity/goals/ActivityGoalsScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/activity/view/GoalList.h"
#include "platform/qx/List.h"

/// Packs for money.
class ActivityProgressTwoView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityProgressTwo.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override { return {.hasArrow = true}; }
    void addAllGlobalEventHandler() override;
    // Takes its own copy of the goals, because it sorts them.
    void showPacks(ActivityGoals packs);
};

/// Packs for money, with free ones among them.
class ActivityProgressThreeView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityProgressThree.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override { return {.hasArrow = true}; }
    void addAllGlobalEventHandler() override;
    void showPacks(ActivityGoals packs);
};

/// Goals that end at different times.
class ActivityProgressFourView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityProgressFour.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override { return {.hasArrow = true}; }
    bool followsRedCount() const override { return true; }
    void addAllGlobalEventHandler() override;
    void word(Goal& goal, const ActivityProgressVo& record) const;

    // Built after the base class, since find is needed to reach the list. The callback holds a
    // bare this, so the goal list must not call it once the page is gone.
    Ref<GoalList> _goals = GoalList::create(
        *this, find<List>("pgv1"), [this](Goal& goal, const ActivityProgressVo& record) { word(goal, record); });
};

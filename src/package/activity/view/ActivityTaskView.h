#pragma once

#include "package/activity/ActivityScreens.h"
#include "package/activity/view/ActivityScreen.h"
#include "package/activity/view/GoalList.h"
#include "platform/qx/List.h"

/// The base class of a popup with the tasks of an activity. It closes when the player goes to work on one. Its layout
/// is "ui/activityTasks.ui", or includes it:
///
///     void ActivityRabbitTaskView::active(const ActivityTaskArgs& args) { showTasks(args); }
class ActivityTaskView : public ActivityScreen {
public:
    static constexpr auto UI_FILENAME = "ui/activityTasks.ui";
    using ActivityScreen::ActivityScreen;

protected:
    /// For tasks that the page has already.
    void showTasks(const ActivityTaskArgs& args);
    /// For tasks with a request of their own.
    virtual void claimTask(int taskId) const { claim(taskId); }

    Ref<GoalList> _tasks = createTasks();

private:
    Ref<GoalList> createTasks();
};

#pragma once

#include "package/activity/pick/ActivityPickScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/activity/view/ActivityTaskView.h"

// What the games have in common whose cards are turned with draws that tasks bring.

class FlipCardPage : public ActivityPage {
public:
    using ActivityPage::ActivityPage;

protected:
    /// For `addAllGlobalEventHandler`: a dot marks the button "btn_more" while a task can be claimed.
    void hearTasks();

private:
    void showTaskDot();

    ActivityGoals _tasks;
};

/// The tasks, which have a request of their own.
class FlipCardTaskView : public ActivityTaskView {
public:
    using ActivityTaskView::ActivityTaskView;
    void active(const FlipCardTaskArgs& args);

protected:
    virtual void requestTasks() = 0;
    virtual void onTasks(const ActivityGoals& /*tasks*/) {}
    void addAllGlobalEventHandler() override;
};

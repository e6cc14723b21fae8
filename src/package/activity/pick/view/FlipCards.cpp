/*
 * Keeps the tasks of a card game current in two places: the page holds a copy to decide on the dot
 * of its button, and the popup hands each packet to its task list and then to `onTasks`. A full
 * list replaces the page's copy, while an update only brings states into it. The page ignores
 * packets of other activities.
 */
#include "package/activity/pick/view/FlipCards.h"

#include "base/Ranges.h"
#include "core/utils/UIUtil.h"

void FlipCardPage::hearTasks() {
    addGlobalEventHandler(Event::InitActivityProgressList, [this](const SC_ACTIVITY_YUNYING_PROGRESS_INFO& tasks) {
        if (tasks.activityId != getActivityId()) return;
        _tasks = tasks.list;
        showTaskDot();
    });
    addGlobalEventHandler(Event::UpdateActivityProgressList, [this](const SC_ACTIVITY_YUNYING_PROGRESS_UPDATE& tasks) {
        if (tasks.activityId != getActivityId()) return;
        takeStates(_tasks, tasks.list);
        showTaskDot();
    });
}

void FlipCardPage::showTaskDot() {
    UIUtil::setRedDocVisible(find("btn_more"), hasClaimable(_tasks));
}

void FlipCardTaskView::active(const FlipCardTaskArgs& args) {
    setActivityId(args.activityId);
    requestTasks();
}

void FlipCardTaskView::addAllGlobalEventHandler() {
    hear(Event::InitActivityProgressList, [this](const SC_ACTIVITY_YUNYING_PROGRESS_INFO& tasks) {
        _tasks->show(tasks.list);
        onTasks(tasks.list);
    });
    hear(Event::UpdateActivityProgressList, [this](const SC_ACTIVITY_YUNYING_PROGRESS_UPDATE& tasks) {
        _tasks->updateStates(tasks.list);
        onTasks(tasks.list);
    });
}

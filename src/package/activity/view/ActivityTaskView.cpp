/*
 * Shows tasks that the caller already has, each with a claim handler and, if it has a link, one
 * that follows it and closes the popup.
 */
#include "package/activity/view/ActivityTaskView.h"

#include "package/link/LinkEvents.h"

void ActivityTaskView::showTasks(const ActivityTaskArgs& args) {
    // Set before the rows are filled, since `wordGoal` chooses its wording by this id.
    setActivityId(args.activityId);
    _tasks->show(args.tasks);
}

Ref<GoalList> ActivityTaskView::createTasks() {
    return GoalList::create(*this, find<List>("pgv_tasks"), [this](Goal& goal, const ActivityProgressVo& task) {
        goal.onClaim = whileAlive([this, id = task.id] { claimTask(id); });
        if (const int link = task.getLinkID())
            goal.onGo = whileAlive([this, link] {
                fireGlobalEvent(Event::LINK_OPEN_VIEW, {link});
                close();
            });
        wordGoal(getActivityId(), goal, task);
    });
}

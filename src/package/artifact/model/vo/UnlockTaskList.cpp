/*
 * Holds unlock tasks sorted by id, replaces those it knows when newer ones come, and reads
 * progress off their states.
 */
#include "package/artifact/model/vo/UnlockTaskList.h"

#include "base/Ranges.h"

using State = ServerUnlockTask::State;

void UnlockTaskList::assign(std::vector<ServerUnlockTask> tasks) {
    _tasks = sortedBy(std::move(tasks), &ServerUnlockTask::task_id);
}

void UnlockTaskList::update(const std::vector<ServerUnlockTask>& tasks) {
    // Only the task with the same id is overwritten, so the order by id survives without another
    // sort.
    for (const ServerUnlockTask& task : tasks)
        if (ServerUnlockTask* held = findBy(_tasks, &ServerUnlockTask::task_id, task.task_id)) *held = task;
}

int UnlockTaskList::getFinishNum() const {
    return static_cast<int>(std::ranges::count(_tasks, State::Claimed, &ServerUnlockTask::state));
}

bool UnlockTaskList::getIsCanReceive() const {
    return findBy(_tasks, &ServerUnlockTask::state, State::Reached) != nullptr;
}

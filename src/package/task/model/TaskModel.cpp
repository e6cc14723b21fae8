/*
 * Keeps the player's tasks, liveness and box states as the server sends them, and answers
 * questions about them. A full packet replaces the list; later ones merge changed tasks by id and
 * drop removed ones. Both paths sort the list again, so a filtered copy comes out in display
 * order. Liveness doubles as the mark that the full packet has come: without it, updates are
 * dropped. Views learn of a change through global events and then read the model.
 */
#include "package/task/model/TaskModel.h"

#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "package/task/TaskEvents.h"
#include "package/task/TaskTables.h"
#include "package/viewmaster/ViewMasterEvents.h"

namespace {

/// Tasks of the modes that show them on screens of their own: no notice, and no dot on the task button.
bool isShownElsewhere(const TaskCfg& task) {
    return task.type == TaskType::GuildWarAchievement || task.type == TaskType::UncommonHistory ||
           task.type == TaskType::DorAduzeAchievement || task.isEquityTask();
}

}  // namespace

void TaskModel::parseTaskInfo(const SC_TASK_INFO& info) {
    _liveness = info.liveness;
    _taskList = info.tasks;
    sortTaskList();
    fireGlobalEvent(Event::TASK_INFO_UPDATE);
}

void TaskModel::parseTaskLivenessUpdate(int liveness) {
    if (!_liveness) return;
    _liveness = liveness;
    fireGlobalEvent(Event::TASK_LIVENESS_UPDATE);
}

void TaskModel::parseTaskListUpdate(const std::vector<TaskVo>& changed, const std::vector<int>& removedIds) {
    if (!_liveness) return;
    for (const TaskVo& task : changed) {
        if (!merge(task)) continue;
        const auto cfg = ConfigManager::getTaskCfg(task.task_id);
        if (cfg && !isShownElsewhere(*cfg)) fireGlobalEvent(Event::TASK_OPEN_NOTICE_VIEW, task);
    }
    for (const int id : removedIds) eraseFirstIf(_taskList, [id](const TaskVo& task) { return task.task_id == id; });
    sortTaskList();
    fireGlobalEvent(Event::TASK_LIST_UPDATE);
    fireGlobalEvent(Event::UpdateDialogTabViewRed);
}

bool TaskModel::merge(const TaskVo& task) {
    TaskVo* known = findBy(_taskList, &TaskVo::task_id, task.task_id);
    // A task that is new to the list gives no notice, even if it arrives completed.
    if (!known) return _taskList.push_back(task), false;
    const TaskState former = std::exchange(*known, task).state;
    // The former state matters because a completed task may be sent again: Completed after
    // Completed gives false, so the notice does not repeat.
    return task.state == TaskState::Completed && former != TaskState::Completed;
}

void TaskModel::sortTaskList() {
    sortBy(_taskList, [](const TaskVo& task) {
        // Completed counts as -1, incomplete as 0 and committed as 2, and the id breaks ties.
        // Completed 9, incomplete 5 and committed 3 thus come out in that order.
        return std::pair(task.state == TaskState::Completed ? -1 : static_cast<int>(task.state), task.task_id);
    });
}

void TaskModel::parseTaskAwardState(const std::vector<ServerAwardState>& boxes) {
    updateAwardStates(_awardStateList, boxes);
    fireGlobalEvent(Event::TASK_AWARD_STATE_UPDATE);
    fireGlobalEvent(Event::UpdateDialogTabViewRed, {.tabIndex = TaskPage::TaskDailyView});
}

const TaskVo* TaskModel::getTaskVo(int taskId) const {
    // The pointer leads into `_taskList`, so it must not be kept across the next task packet.
    return findBy(_taskList, &TaskVo::task_id, taskId);
}

std::vector<TaskVo> TaskModel::getSpecificTaskList(TaskType type, std::optional<int> subtype) const {
    return filtered(_taskList, [&](const TaskVo& task) {
        const auto cfg = ConfigManager::getTaskCfg(task.task_id);
        return cfg && cfg->type == type && (!subtype || cfg->sub_type == *subtype);
    });
}

bool TaskModel::hasTaskCanCommit(std::optional<TaskType> type) const {
    if (type == TaskType::UncommonHistory) return false;
    return findIf(_taskList, [&](const TaskVo& task) {
               if (task.state != TaskState::Completed) return false;
               const auto cfg = ConfigManager::getTaskCfg(task.task_id);
               // A given type still leaves out the fair-rule contest's tasks, which are of type
               // Daily too.
               return cfg && (type ? cfg->type == *type && !cfg->isEquityTask() : !isShownElsewhere(*cfg));
           }) != nullptr;
}

/*
 * Translates a task into the shared goal row's terms: its state becomes an award state, and its
 * claim handler asks the controller to commit it.
 */
#include "package/task/view/TaskGoal.h"

#include "package/props/PropsController.h"
#include "package/task/TaskController.h"
#include "package/task/TaskTables.h"

ITEM_AWARD_STATE awardStateOf(TaskState state) {
    switch (state) {
        case TaskState::Incomplete: return ITEM_AWARD_STATE::NotGet;
        case TaskState::Completed: return ITEM_AWARD_STATE::CanGet;
        case TaskState::Committed: return ITEM_AWARD_STATE::Got;
    }
    // Reached only by a number outside the enum.
    return {};
}

Goal toGoal(const TaskVo& task) {
    // The task must have a row, as it is read unchecked.
    const auto cfg = ConfigManager::getTaskCfg(task.task_id);
    return {.title = cfg->getTitle(),
            .awards = PropsController::createBaseItemVos(cfg->award),
            .state = awardStateOf(task.state),
            .onClaim = detached([id = task.task_id] { TaskController::get().reqTaskCommit(id); })};
}

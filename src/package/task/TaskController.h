#pragma once

#include "core/mvc/BaseController.h"
#include "package/task/TaskEvents.h"

class TaskModel;
struct TaskAwardArgs;

/// The entry point of tasks and achievements.
class TaskController : public Controller<TaskController, TaskModel> {
public:
    /// Brings the tasks to the front, even over a fight. A page that is open stays as it is.
    void openView(TaskPage page = TaskPage::TaskDailyView);
    /// Shows what is to be won; nothing is claimed there.
    void openAwardView(const TaskAwardArgs& awards);

    void reqTaskCommit(int taskId);
    void reqTaskGetAward(int boxIndex);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
};

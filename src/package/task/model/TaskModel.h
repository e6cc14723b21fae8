#pragma once

#include "core/mvc/BaseModel.h"
#include "package/props/model/vo/ItemAwardStateVo.h"
#include "package/task/TaskProtocol.h"

/// The player's tasks of every kind, and the boxes that the daily ones lead to. The server counts the progress.
class TaskModel : public BaseModel {
public:
    void parseTaskInfo(const SC_TASK_INFO& info);
    // Nothing until the first `parseTaskInfo`.
    void parseTaskLivenessUpdate(int liveness);
    void parseTaskListUpdate(const std::vector<TaskVo>& changed, const std::vector<int>& removedIds);
    /// Only the state of a box that is known already changes.
    void parseTaskAwardState(const std::vector<ServerAwardState>& boxes);

    /// None until the server has sent the tasks.
    std::optional<int> getLiveness() const { return _liveness; }
    /// Null for an id that the player does not have.
    const TaskVo* getTaskVo(int taskId) const;
    /// Completed tasks first and committed ones last, without those that have no row.
    std::vector<TaskVo> getSpecificTaskList(TaskType type, std::optional<int> subtype = {}) const;
    /// Whether an award of that type can be claimed or, without a type, one that the task button tells of.
    bool hasTaskCanCommit(std::optional<TaskType> type = {}) const;

    const AwardStates& getAwardStateList() const { return _awardStateList; }
    bool hasAwardCanGet() const { return hasClaimable(_awardStateList); }

private:
    /// Tells whether that has completed a known task.
    bool merge(const TaskVo& task);
    void sortTaskList();

    std::optional<int> _liveness;
    std::vector<TaskVo> _taskList;
    AwardStates _awardStateList;
};

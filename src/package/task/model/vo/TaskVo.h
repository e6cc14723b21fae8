#pragma once

#include "base/Fields.h"
#include "base/Ids.h"
#include "package/task/model/TaskDefine.h"

/// How far the player has come with a task. Its row in "task_config" says what it is.
struct TaskVo {
    int task_id = 0;
    TaskState state{};
    Amount cur_progress = 0;
    /// 0 until then.
    std::int64_t complete_time = 0;
    FIELDS(task_id, state, cur_progress, complete_time)
};

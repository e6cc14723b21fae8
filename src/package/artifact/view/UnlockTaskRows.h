#pragma once

#include "base/Callback.h"
#include "package/artifact/model/vo/UnlockTaskList.h"
#include "package/common/CommonRows.h"
#include "platform/qx/Fwd.h"

struct UnlockTaskRows {
    const UnlockTaskList& tasks;
    const std::map<int, UnlockTaskCfg>& rules;
    /// Gets the task.
    Callback<void(int)> onClaim;
    /// After the way to the place of a task.
    Callback<> onGone;
};

/// Fills "pgv_tasks", a list of `ui/goalRow.ui`, and the bar "pb_progress", of a panel.
void showUnlockTasks(const Widget& panel, const UnlockTaskRows& rows);

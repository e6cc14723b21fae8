#pragma once

#include "package/common/GoalRow.h"
#include "package/task/model/vo/TaskVo.h"

ITEM_AWARD_STATE awardStateOf(TaskState state);

/// A task for `showGoal`, whose button claims its award. The screen adds how the progress shows and where a go button
/// leads.
Goal toGoal(const TaskVo& task);

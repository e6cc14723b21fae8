#pragma once

#include "core/base/EventDispatcher.h"

enum class TaskPage { TaskDailyView = 1, TaskAchievementView };

EVENT(TASK_OPEN_VIEW, TaskPage)
EVENT(TASK_INFO_UPDATE)
EVENT(TASK_LIST_UPDATE)
EVENT(TASK_AWARD_STATE_UPDATE)

#pragma once

#include "core/base/EventDispatcher.h"
#include "package/task/model/vo/TaskVo.h"

/// The pages of the task screen, in the order of its tabs.
enum class TaskPage { TaskDailyView = 1, TaskAchievementView, TaskExperienceView, TaskCalendarView };

EVENT(TASK_OPEN_VIEW, TaskPage)
/// A task has been completed.
EVENT(TASK_OPEN_NOTICE_VIEW, TaskVo)
EVENT(TASK_INFO_UPDATE)
EVENT(TASK_LIVENESS_UPDATE)
EVENT(TASK_LIST_UPDATE)
EVENT(TASK_AWARD_STATE_UPDATE)

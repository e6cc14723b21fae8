#pragma once

#include "package/props/model/vo/ItemVo.h"
#include "package/task/TaskTables.h"
#include "package/task/model/vo/TaskVo.h"
#include "package/viewmaster/Tab.h"

SCREEN(TaskView, TabArgs<>)
SCREEN(TaskDailyView)
SCREEN(TaskAchievementView)
SCREEN(TaskExperienceView)
SCREEN(TaskCalendarView)

SCREEN(TaskCalendarDetailView, ConfigRow<TaskCalendarCfg>)

struct TaskAwardArgs {
    ItemVos awards;
    /// Both keep the layout's text when they are empty.
    std::string title, button;
    /// For an award that has been claimed.
    bool isGray = false;
};
SCREEN(TaskAwardView, TaskAwardArgs)
SCREEN(TaskNoticeView, TaskVo)

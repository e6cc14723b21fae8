#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// A row of the task guide, under its place in `Task_Guide_Info`, from 1.
struct TaskListCfg {
    int rank = 0;
    TextId name;
    std::string icon;
    LinkKey jump;
    FIELDS(rank, name, icon, jump)
};

TABLE(getTaskListCfg, "task_list_config", TaskListCfg)

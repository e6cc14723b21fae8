#pragma once

#include "core/mvc/BaseController.h"

class TaskModel;

/// The entry point of tasks and achievements.
class TaskController : public Controller<TaskController, TaskModel> {
    void addAllGlobalEventHandler() override;
};

#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of tasks and achievements.
class TaskController : public Controller<TaskController> {};

#include "package/task/TaskController.h"

#include "core/NotBuilt.h"
#include "package/task/TaskEvents.h"

void TaskController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::TASK_OPEN_VIEW, [] { notBuiltOpener("task"); });
}

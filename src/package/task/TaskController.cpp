#include "package/task/TaskController.h"

#include "core/NotBuilt.h"

void TaskController::reqSaveGuideDetail(int, int) {
    notBuilt("task");
}

void TaskController::reqSaveGuideInfo(int) {
    notBuilt("task");
}

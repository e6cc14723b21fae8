#include "core/mvc/ModuleDefine.h"
#include "package/task/TaskController.h"

void registerTaskFeature(ModuleDefine& modules) {
    modules.addController<TaskController>(ModuleID::Task);
}

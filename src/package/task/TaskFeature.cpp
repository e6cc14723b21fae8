#include "core/mvc/ModuleDefine.h"
#include "package/task/TaskController.h"
#include "package/task/TaskTables.h"
#include "package/task/model/TaskModel.h"

void registerTaskFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getTaskCalendarCfg);
    modules.addController<TaskController>(ModuleID::Task);
}

/*
 * Adds the level and province tables and GlobalController, under its module ID, to the given
 * modules.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/global/GlobalController.h"
#include "package/global/GlobalTables.h"
#include "package/global/model/GlobalModel.h"

void registerGlobalFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getLevConfig, ConfigManager::getProvinceCfg);
    modules.addController<GlobalController>(ModuleID::Global);
}

/*
 * Registers the configuration tables of the extension packs and the update controller with the
 * module system.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/hotupdate/ExtTables.h"
#include "package/hotupdate/HotUpdateController.h"

void registerHotUpdateFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getExtCfg, ConfigManager::getExtResCfg);
    modules.addController<HotUpdateController>(ModuleID::HotUpdate);
}

#include "core/mvc/ModuleDefine.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/OrnamentTables.h"
#include "package/ornament/model/OrnamentModel.h"

void registerOrnamentFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getHeadCfg, ConfigManager::getHeadFrameCfg, ConfigManager::getHeadImageCfg,
                      ConfigManager::getTitleCfg);
    modules.addController<OrnamentController>(ModuleID::Ornament);
}

#include "core/mvc/ModuleDefine.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerTables.h"
#include "package/dup/tower/model/DupTowerModel.h"

void registerDupTowerFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getTowerCfg);
    modules.addController<DupTowerController>(ModuleID::DupTower);
}

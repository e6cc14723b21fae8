#include "core/mvc/ModuleDefine.h"
#include "package/crossboss/CrossBossController.h"
#include "package/crossboss/CrossBossTables.h"
#include "package/crossboss/model/CrossBossModel.h"

void registerCrossBossFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getCrossCfg);
    modules.addController<CrossBossController>(ModuleID::CrossBoss);
}

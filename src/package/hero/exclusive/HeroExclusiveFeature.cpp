#include "core/mvc/ModuleDefine.h"
#include "package/hero/exclusive/HeroExclusiveController.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"

void registerHeroExclusiveFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getExclusiveTreasureCfg, ConfigManager::getGemEquipCfg);
    modules.addController<HeroExclusiveController>(ModuleID::HeroExclusive);
}

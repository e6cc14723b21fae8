#include "core/mvc/ModuleDefine.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagTables.h"
#include "package/hero/bag/model/HeroBagModel.h"

void registerHeroBagFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getHeroHolyCfg, ConfigManager::getHeroCatalogueConfig);
    modules.addController<HeroBagController>(ModuleID::HeroBag);
}

#include "core/mvc/ModuleDefine.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailTables.h"
#include "package/hero/detail/model/HeroDetailModel.h"

void registerHeroDetailFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getHeroFuseConfig, ConfigManager::getExclusiveActivateCfg,
                      ConfigManager::getExclusiveCfg, ConfigManager::getExclusiveSuitCfg);
    modules.addController<HeroDetailController>(ModuleID::HeroDetail);
}

#include "core/mvc/ModuleDefine.h"
#include "package/hero/recycle/HeroRecycleController.h"
#include "package/hero/recycle/HeroRecycleTables.h"

void registerHeroRecycleFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getHeroResolveCfg, ConfigManager::getHeroDisplaceCfg,
                      ConfigManager::getHeroBackConfig);
    modules.addController<HeroRecycleController>(ModuleID::HeroRecycle);
}

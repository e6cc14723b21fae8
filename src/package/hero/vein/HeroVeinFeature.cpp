#include "core/mvc/ModuleDefine.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/HeroVeinTables.h"
#include "package/hero/vein/model/HeroVeinModel.h"

void registerHeroVeinFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getDragonDestinyCfg, ConfigManager::getDragonDestinySkillCfg,
                      ConfigManager::getDragonDestinyUp, ConfigManager::getLevelBossCfg);
    modules.addController<HeroVeinController>(ModuleID::HeroVein);
}

#include "core/mvc/ModuleDefine.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/HeroCompanionTables.h"
#include "package/hero/companion/model/HeroCompanionModel.h"

void registerHeroCompanionFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getTotemConfig, ConfigManager::getFlagConfig, ConfigManager::getViceHeroCfg);
    modules.addController<HeroCompanionController>(ModuleID::HeroCompanion);
}

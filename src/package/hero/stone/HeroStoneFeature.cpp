#include "core/mvc/ModuleDefine.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneTables.h"
#include "package/hero/stone/model/HeroStoneModel.h"

void registerHeroStoneFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getArraySuitConfig);
    modules.addController<HeroStoneController>(ModuleID::HeroStone);
}

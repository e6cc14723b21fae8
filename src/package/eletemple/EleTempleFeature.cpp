#include "core/mvc/ModuleDefine.h"
#include "package/eletemple/EleTempleController.h"
#include "package/eletemple/EleTempleTables.h"

void registerEleTempleFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getEleDupCfg, ConfigManager::getEleBossCfg, ConfigManager::getEleAwardCfg);
    modules.addController<EleTempleController>(ModuleID::EleTemple);
}

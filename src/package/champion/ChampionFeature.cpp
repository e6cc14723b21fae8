#include "core/mvc/ModuleDefine.h"
#include "package/champion/ChampionController.h"
#include "package/champion/ChampionTables.h"
#include "package/champion/model/ChampionModel.h"

void registerChampionFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getChampionAwardsCfg);
    modules.addController<ChampionController>(ModuleID::Champion);
}

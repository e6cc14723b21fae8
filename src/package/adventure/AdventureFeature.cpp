#include "core/mvc/ModuleDefine.h"
#include "package/adventure/AdventureController.h"
#include "package/adventure/AdventureTables.h"
#include "package/adventure/model/AdventureModel.h"

void registerAdventureFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getExploreCfg, ConfigManager::getAdventureFloorCfg,
                      ConfigManager::getAdventureAnswerCfg, ConfigManager::getAdventureEventAwardCfg,
                      ConfigManager::getAdventureTargetAwardCfg);
    modules.addController<AdventureController>(ModuleID::Adventure);
}

#include "core/mvc/ModuleDefine.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallTables.h"
#include "package/swornhall/model/SwornHallModel.h"

void registerSwornHallFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getGatheringHallCfg, ConfigManager::getGatheringHallUpCfg,
                      ConfigManager::getScienceSkillProfessionCfg, ConfigManager::getScienceSkillCfg,
                      ConfigManager::getScienceSkillUpCfg, ConfigManager::getGemRecastCfg);
    modules.addController<SwornHallController>(ModuleID::SwornHall);
}

#include "core/mvc/ModuleDefine.h"
#include "package/landStrength/LandStrengthController.h"
#include "package/landStrength/LandStrengthTables.h"
#include "package/landStrength/model/LandStrengthModel.h"

void registerLandStrengthFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getDishaSkillCfg, ConfigManager::getDishaCampCfg);
    modules.addController<LandStrengthController>(ModuleID::LandStrength);
}

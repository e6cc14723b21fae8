#include "core/mvc/ModuleDefine.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/DragonTables.h"
#include "package/dragon/model/DragonModel.h"

void registerDragonFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getDragonConfig, ConfigManager::getDragonBallConfig,
                      ConfigManager::getDragonEvolutionConfig, ConfigManager::getDragonTaskConfig);
    modules.addController<DragonController>(ModuleID::Dragon);
}

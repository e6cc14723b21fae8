#include "core/mvc/ModuleDefine.h"
#include "package/dup/DupController.h"
#include "package/dup/DupTables.h"
#include "package/dup/model/DupModel.h"

void registerDupFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getDuplicateListCfg, ConfigManager::getDailyDupCfg,
                      ConfigManager::getExpeditionCfg, ConfigManager::getExpeditionBoxCfg);
    modules.addController<DupController>(ModuleID::Dup);
}

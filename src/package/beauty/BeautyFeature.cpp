#include "core/mvc/ModuleDefine.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyModel.h"

void registerBeautyFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getBeautyCfg, ConfigManager::getBeautySlimCfg,
                      ConfigManager::getBeautyPatronizeCfg, ConfigManager::getBeautySkillCfg,
                      ConfigManager::getBeautyStoryCfg);
    modules.addController<BeautyController>(ModuleID::Beauty);
}

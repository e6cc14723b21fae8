#include "core/mvc/ModuleDefine.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideTables.h"
#include "package/guide/model/GuideModel.h"

void registerGuideFeature(ModuleDefine& modules) {
    modules.addController<GuideController>(ModuleID::Guide);
    modules.addTables(ConfigManager::getDramaCfg, ConfigManager::getAsideCfg);
}

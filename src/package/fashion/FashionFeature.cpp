#include "core/mvc/ModuleDefine.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionTables.h"
#include "package/fashion/model/FashionModel.h"

void registerFashionFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getFashionCfg, ConfigManager::getSkillFashionConfig);
    modules.addController<FashionController>(ModuleID::Fashion);
}

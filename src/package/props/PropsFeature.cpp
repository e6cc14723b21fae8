#include "core/mvc/ModuleDefine.h"
#include "package/props/GiftTables.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/props/model/PropsModel.h"

void registerPropsFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getItemConfig, ConfigManager::getChipCompoundCfg);
    modules.addTables(ConfigManager::getGiftCfg, ConfigManager::getMagicStoneConfig);
    modules.addController<PropsController>(ModuleID::Props);
}

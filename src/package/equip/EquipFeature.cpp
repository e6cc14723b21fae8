#include "core/mvc/ModuleDefine.h"
#include "package/equip/EquipController.h"
#include "package/equip/EquipTables.h"
#include "package/equip/HolyEquipTables.h"
#include "package/equip/model/EquipModel.h"

void registerEquipFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getEquipConfig, ConfigManager::getEquipSuitConfig, ConfigManager::getHolyEquipCfg,
                      ConfigManager::getHolyEquipSuitCfg);
    modules.addController<EquipController>(ModuleID::Equip);
}

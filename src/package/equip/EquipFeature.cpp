#include "core/mvc/ModuleDefine.h"
#include "package/equip/EquipController.h"

void registerEquipFeature(ModuleDefine& modules) {
    modules.addController<EquipController>(ModuleID::Equip);
}

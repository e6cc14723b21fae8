#include "core/mvc/ModuleDefine.h"
#include "package/equip/EquipController.h"
#include "package/equip/model/EquipModel.h"

void registerEquipFeature(ModuleDefine& modules) {
    modules.addController<EquipController>(ModuleID::Equip);
}

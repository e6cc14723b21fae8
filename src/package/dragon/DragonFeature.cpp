#include "core/mvc/ModuleDefine.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/model/DragonModel.h"

void registerDragonFeature(ModuleDefine& modules) {
    modules.addController<DragonController>(ModuleID::Dragon);
}

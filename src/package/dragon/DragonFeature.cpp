#include "core/mvc/ModuleDefine.h"
#include "package/dragon/DragonController.h"

void registerDragonFeature(ModuleDefine& modules) {
    modules.addController<DragonController>(ModuleID::Dragon);
}

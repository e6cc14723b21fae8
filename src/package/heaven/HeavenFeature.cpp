#include "core/mvc/ModuleDefine.h"
#include "package/heaven/HeavenController.h"

void registerHeavenFeature(ModuleDefine& modules) {
    modules.addController<HeavenController>(ModuleID::Heaven);
}

#include "core/mvc/ModuleDefine.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/model/HeavenModel.h"

void registerHeavenFeature(ModuleDefine& modules) {
    modules.addController<HeavenController>(ModuleID::Heaven);
}

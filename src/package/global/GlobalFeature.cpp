#include "core/mvc/ModuleDefine.h"
#include "package/global/GlobalController.h"

void registerGlobalFeature(ModuleDefine& modules) {
    modules.addController<GlobalController>(ModuleID::Global);
}

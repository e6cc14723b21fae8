#include "core/mvc/ModuleDefine.h"
#include "package/props/PropsController.h"

void registerPropsFeature(ModuleDefine& modules) {
    modules.addController<PropsController>(ModuleID::Props);
}

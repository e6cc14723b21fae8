#include "core/mvc/ModuleDefine.h"
#include "package/ornament/OrnamentController.h"

void registerOrnamentFeature(ModuleDefine& modules) {
    modules.addController<OrnamentController>(ModuleID::Ornament);
}

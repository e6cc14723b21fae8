#include "core/mvc/ModuleDefine.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/model/OrnamentModel.h"

void registerOrnamentFeature(ModuleDefine& modules) {
    modules.addController<OrnamentController>(ModuleID::Ornament);
}

#include "core/mvc/ModuleDefine.h"
#include "package/strengthen/StrengthenController.h"

void registerStrengthenFeature(ModuleDefine& modules) {
    modules.addController<StrengthenController>(ModuleID::Strengthen);
}

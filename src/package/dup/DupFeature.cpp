#include "core/mvc/ModuleDefine.h"
#include "package/dup/DupController.h"

void registerDupFeature(ModuleDefine& modules) {
    modules.addController<DupController>(ModuleID::Dup);
}

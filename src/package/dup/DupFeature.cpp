#include "core/mvc/ModuleDefine.h"
#include "package/dup/DupController.h"
#include "package/dup/model/DupModel.h"

void registerDupFeature(ModuleDefine& modules) {
    modules.addController<DupController>(ModuleID::Dup);
}

#include "core/mvc/ModuleDefine.h"
#include "package/crosswar/CrosswarController.h"
#include "package/crosswar/model/CrosswarModel.h"

void registerCrosswarFeature(ModuleDefine& modules) {
    modules.addController<CrosswarController>(ModuleID::Crosswar);
}

#include "core/mvc/ModuleDefine.h"
#include "package/crosswar/CrosswarController.h"

void registerCrosswarFeature(ModuleDefine& modules) {
    modules.addController<CrosswarController>(ModuleID::Crosswar);
}

#include "core/mvc/ModuleDefine.h"
#include "package/formation/FormationController.h"

void registerFormationFeature(ModuleDefine& modules) {
    modules.addController<FormationController>(ModuleID::Formation);
}

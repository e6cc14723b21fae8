#include "core/mvc/ModuleDefine.h"
#include "package/nationalwar/NationalWarController.h"

void registerNationalWarFeature(ModuleDefine& modules) {
    modules.addController<NationalWarController>(ModuleID::NationalWar);
}

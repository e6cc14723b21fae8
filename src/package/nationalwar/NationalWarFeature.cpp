#include "core/mvc/ModuleDefine.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/model/NationalWarModel.h"

void registerNationalWarFeature(ModuleDefine& modules) {
    modules.addController<NationalWarController>(ModuleID::NationalWar);
}

#include "core/mvc/ModuleDefine.h"
#include "package/nationalwar/pass/NationalWarPassController.h"
#include "package/nationalwar/pass/model/NationalWarPassModel.h"

void registerNationalWarPassFeature(ModuleDefine& modules) {
    modules.addController<NationalWarPassController>(ModuleID::NationalWarPass);
}

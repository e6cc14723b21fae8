#include "core/mvc/ModuleDefine.h"
#include "package/landStrength/LandStrengthController.h"

void registerLandStrengthFeature(ModuleDefine& modules) {
    modules.addController<LandStrengthController>(ModuleID::LandStrength);
}

#include "core/mvc/ModuleDefine.h"
#include "package/seerplace/SeerPlaceController.h"

void registerSeerPlaceFeature(ModuleDefine& modules) {
    modules.addController<SeerPlaceController>(ModuleID::SeerPlace);
}

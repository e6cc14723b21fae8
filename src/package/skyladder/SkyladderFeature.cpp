#include "core/mvc/ModuleDefine.h"
#include "package/skyladder/SkyladderController.h"

void registerSkyladderFeature(ModuleDefine& modules) {
    modules.addController<SkyladderController>(ModuleID::Skyladder);
}

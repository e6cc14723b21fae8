#include "core/mvc/ModuleDefine.h"
#include "package/forge/ForgeController.h"

void registerForgeFeature(ModuleDefine& modules) {
    modules.addController<ForgeController>(ModuleID::Forge);
}

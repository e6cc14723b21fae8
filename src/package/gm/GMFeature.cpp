#include "core/mvc/ModuleDefine.h"
#include "package/gm/GMController.h"

void registerGMFeature(ModuleDefine& modules) {
    modules.addController<GMController>(ModuleID::GM);
}

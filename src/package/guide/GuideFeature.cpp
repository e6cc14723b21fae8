#include "core/mvc/ModuleDefine.h"
#include "package/guide/GuideController.h"

void registerGuideFeature(ModuleDefine& modules) {
    modules.addController<GuideController>(ModuleID::Guide);
}

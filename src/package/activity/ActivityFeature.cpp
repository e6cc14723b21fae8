#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityController.h"

void registerActivityFeature(ModuleDefine& modules) {
    modules.addController<ActivityController>(ModuleID::Activity);
}

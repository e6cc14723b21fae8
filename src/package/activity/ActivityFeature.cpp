#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityController.h"
#include "package/activity/model/ActivityModel.h"

void registerActivityFeature(ModuleDefine& modules) {
    modules.addController<ActivityController>(ModuleID::Activity);
}

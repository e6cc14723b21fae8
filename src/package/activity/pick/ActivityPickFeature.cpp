#include "core/mvc/ModuleDefine.h"
#include "package/activity/pick/ActivityPickController.h"
#include "package/activity/pick/model/ActivityPickModel.h"

void registerActivityPickFeature(ModuleDefine& modules) {
    modules.addController<ActivityPickController>(ModuleID::ActivityPick);
}

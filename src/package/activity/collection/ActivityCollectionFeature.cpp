#include "core/mvc/ModuleDefine.h"
#include "package/activity/collection/ActivityCollectionController.h"

void registerActivityCollectionFeature(ModuleDefine& modules) {
    modules.addController<ActivityCollectionController>(ModuleID::ActivityCollection);
}

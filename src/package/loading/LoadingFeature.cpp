#include "core/mvc/ModuleDefine.h"
#include "package/loading/LoadingController.h"

void registerLoadingFeature(ModuleDefine& modules) {
    modules.addController<LoadingController>(ModuleID::Loading);
}

#include "core/mvc/ModuleDefine.h"
#include "package/mergeserver/MergeServerController.h"

void registerMergeServerFeature(ModuleDefine& modules) {
    modules.addController<MergeServerController>(ModuleID::MergeServer);
}

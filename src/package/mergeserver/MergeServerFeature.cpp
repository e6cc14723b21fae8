#include "core/mvc/ModuleDefine.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/mergeserver/model/MergeServerModel.h"

void registerMergeServerFeature(ModuleDefine& modules) {
    modules.addController<MergeServerController>(ModuleID::MergeServer);
}

#include "core/mvc/ModuleDefine.h"
#include "package/hotupdate/HotUpdateController.h"

void registerHotUpdateFeature(ModuleDefine& modules) {
    modules.addController<HotUpdateController>(ModuleID::HotUpdate);
}

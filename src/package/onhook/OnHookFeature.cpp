#include "core/mvc/ModuleDefine.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"

void registerOnHookFeature(ModuleDefine& modules) {
    modules.addController<OnHookController>(ModuleID::OnHook);
}

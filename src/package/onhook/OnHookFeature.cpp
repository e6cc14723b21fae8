#include "core/mvc/ModuleDefine.h"
#include "package/onhook/OnHookController.h"

void registerOnHookFeature(ModuleDefine& modules) {
    modules.addController<OnHookController>(ModuleID::OnHook);
}

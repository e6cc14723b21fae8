#include "core/mvc/ModuleDefine.h"
#include "package/vip/VIPController.h"

void registerVIPFeature(ModuleDefine& modules) {
    modules.addController<VIPController>(ModuleID::VIP);
}

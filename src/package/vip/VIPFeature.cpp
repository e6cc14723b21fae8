#include "core/mvc/ModuleDefine.h"
#include "package/vip/VIPController.h"
#include "package/vip/model/VIPModel.h"

void registerVIPFeature(ModuleDefine& modules) {
    modules.addController<VIPController>(ModuleID::VIP);
}

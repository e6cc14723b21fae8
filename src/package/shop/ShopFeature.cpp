#include "core/mvc/ModuleDefine.h"
#include "package/shop/ShopController.h"

void registerShopFeature(ModuleDefine& modules) {
    modules.addController<ShopController>(ModuleID::Shop);
}

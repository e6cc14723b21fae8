#include "core/mvc/ModuleDefine.h"
#include "package/shop/ShopController.h"
#include "package/shop/model/ShopModel.h"

void registerShopFeature(ModuleDefine& modules) {
    modules.addController<ShopController>(ModuleID::Shop);
}

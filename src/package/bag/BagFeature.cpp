#include "core/mvc/ModuleDefine.h"
#include "package/bag/BagController.h"

void registerBagFeature(ModuleDefine& modules) {
    modules.addController<BagController>(ModuleID::Bag);
}

#include "core/mvc/ModuleDefine.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"

void registerBagFeature(ModuleDefine& modules) {
    modules.addController<BagController>(ModuleID::Bag);
}

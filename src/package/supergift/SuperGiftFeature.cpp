#include "core/mvc/ModuleDefine.h"
#include "package/supergift/SuperGiftController.h"
#include "package/supergift/model/SuperGiftModel.h"

void registerSuperGiftFeature(ModuleDefine& modules) {
    modules.addController<SuperGiftController>(ModuleID::SuperGift);
}

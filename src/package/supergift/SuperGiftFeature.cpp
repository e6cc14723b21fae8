#include "core/mvc/ModuleDefine.h"
#include "package/supergift/SuperGiftController.h"

void registerSuperGiftFeature(ModuleDefine& modules) {
    modules.addController<SuperGiftController>(ModuleID::SuperGift);
}

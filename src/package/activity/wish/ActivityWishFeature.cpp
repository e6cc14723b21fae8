#include "core/mvc/ModuleDefine.h"
#include "package/activity/wish/ActivityWishController.h"

void registerActivityWishFeature(ModuleDefine& modules) {
    modules.addController<ActivityWishController>(ModuleID::ActivityWish);
}

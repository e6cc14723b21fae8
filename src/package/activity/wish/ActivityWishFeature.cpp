#include "core/mvc/ModuleDefine.h"
#include "package/activity/wish/ActivityWishController.h"
#include "package/activity/wish/RedBagTables.h"
#include "package/activity/wish/model/ActivityWishModel.h"

void registerActivityWishFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getActivityRedBagCfg);
    modules.addController<ActivityWishController>(ModuleID::ActivityWish);
}

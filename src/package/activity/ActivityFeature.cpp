#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ExchangeTables.h"
#include "package/activity/RedBagTables.h"
#include "package/activity/model/ActivityModel.h"

void registerActivityFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getExchangeConfig, ConfigManager::getActivityRedBagCfg);
    modules.addController<ActivityController>(ModuleID::Activity);
}

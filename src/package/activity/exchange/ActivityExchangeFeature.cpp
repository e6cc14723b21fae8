#include "core/mvc/ModuleDefine.h"
#include "package/activity/exchange/ActivityExchangeController.h"
#include "package/activity/exchange/ExchangeTables.h"
#include "package/activity/exchange/model/ActivityExchangeModel.h"

void registerActivityExchangeFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getExchangeConfig);
    modules.addController<ActivityExchangeController>(ModuleID::ActivityExchange);
}

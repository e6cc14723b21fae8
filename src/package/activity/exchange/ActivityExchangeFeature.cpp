/*
 * Hooks the exchange activities into the program: their config tables, their controller and their
 * pages. The controller's registration comes first, because each page is added through the handle
 * it returns.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/exchange/ActivityExchangeController.h"
#include "package/activity/exchange/ExchangeTables.h"
#include "package/activity/exchange/model/ActivityExchangeModel.h"
#include "package/activity/exchange/view/ActivityCavesTreasureView.h"
#include "package/activity/exchange/view/ActivityDragonsDayZongZiEverywhereView.h"
#include "package/activity/exchange/view/ActivityDragonsDayZongZiFragrantView.h"
#include "package/activity/exchange/view/ActivityGroupBuyView.h"
#include "package/activity/exchange/view/ActivityLimitChangeView.h"
#include "package/activity/exchange/view/ActivityTongQueView.h"
#include "package/activity/exchange/view/ExchangeStoreViews.h"

// A new page needs its header above, its screen declared and a line of its own here.
void registerActivityExchangeFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getExchangeConfig);
    // The handle ties the pages below to this controller and its module id.
    auto exchanges = modules.addController<ActivityExchangeController>(ModuleID::ActivityExchange);
    // Each page is bound to the number in its list. The numbers are not continuous: they jump from
    // 8307 to 8311.
    addActivityPage(exchanges, UI::ActivityExchangeView, {8301});
    addActivityPage(exchanges, UI::ActivityGroceryStoreView, {8302});
    addActivityPage(exchanges, UI::ActivityLimitChangeView, {8303});
    addActivityPage(exchanges, UI::ActivityGroupBuyView, {8304});
    addActivityPage(exchanges, UI::ActivityCavesTreasureView, {8305});
    addActivityPage(exchanges, UI::ActivityDragonsDayZongZiEverywhereView, {8306});
    addActivityPage(exchanges, UI::ActivityDragonsDayZongZiFragrantView, {8307});
    addActivityPage(exchanges, UI::ActivityTongQueView, {8311});
}

/*
 * Registers the funds with the module system. The monthly fund and its preview become screens of
 * their own, while the growth fund is added as an activity page under the same controller.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/fund/ActivityFundController.h"
#include "package/activity/fund/model/ActivityFundModel.h"
#include "package/activity/fund/view/ActivityFundView.h"
#include "package/activity/fund/view/ActivityGrowthFundView.h"

void registerActivityFundFeature(ModuleDefine& modules) {
    // The monthly fund's model and view look up their rows in this table.
    modules.addTables(ConfigManager::getMonthFundConfig);
    auto funds = modules.addController<ActivityFundController>(ModuleID::ActivityFund);
    funds.addScreen(UI::ActivityFundView);
    funds.addScreen(UI::ActivityFundAwardPreview);
    addActivityPage(funds, UI::ActivityGrowthFundView, {35});
}

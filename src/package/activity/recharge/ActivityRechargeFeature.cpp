/*
 * Registers the recharge controller under its module and attaches its screens. The first and daily
 * recharge views are added as plain screens, whereas the seven-day view is added as a page of an
 * activity, together with a list of numbers.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/recharge/ActivityRechargeController.h"
#include "package/activity/recharge/model/ActivityRechargeModel.h"
#include "package/activity/recharge/view/ActivityDailyChargeView.h"
#include "package/activity/recharge/view/ActivityFirstChargeView.h"
#include "package/activity/recharge/view/ActivitySevenChargeView.h"

void registerActivityRechargeFeature(ModuleDefine& modules) {
    auto recharge = modules.addController<ActivityRechargeController>(ModuleID::ActivityRecharge);
    recharge.addScreen(UI::ActivityFirstChargeView);
    recharge.addScreen(UI::ActivityDailyChargeView);
    addActivityPage(recharge, UI::ActivitySevenChargeView, {21});
}

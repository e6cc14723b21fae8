/*
 * Registers the limit buy controller and its two screens under one module. The screens are added
 * to the handle that adding the controller returns.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/limitbuy/ActivityLimitBuyController.h"
#include "package/activity/limitbuy/view/ActivityLimitPurchaseView.h"
#include "package/activity/limitbuy/view/ActivityNewServerShopView.h"

void registerActivityLimitBuyFeature(ModuleDefine& modules) {
    auto limitBuy = modules.addController<ActivityLimitBuyController>(ModuleID::ActivityLimitBuy);
    limitBuy.addScreen(UI::ActivityLimitPurchaseView);
    limitBuy.addScreen(UI::ActivityNewServerShopView);
}

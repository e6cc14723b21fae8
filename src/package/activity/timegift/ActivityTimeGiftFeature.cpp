/*
 * Registers the gift controller under its module id and adds the gift screen that the controller
 * opens by its UI key.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/timegift/ActivityTimeGiftController.h"
#include "package/activity/timegift/model/ActivityTimeGiftModel.h"
#include "package/activity/timegift/view/ActivityTimeLimitGiftView.h"

void registerActivityTimeGiftFeature(ModuleDefine& modules) {
    auto gifts = modules.addController<ActivityTimeGiftController>(ModuleID::ActivityTimeGift);
    gifts.addScreen(UI::ActivityTimeLimitGiftView);
}

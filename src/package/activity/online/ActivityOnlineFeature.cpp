/*
 * Adds the controller of the online awards under its module id and, through the handle this
 * returns, their single screen.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/online/ActivityOnlineController.h"
#include "package/activity/online/model/ActivityOnlineModel.h"
#include "package/activity/online/view/ActivityOnlineAwardView.h"

void registerActivityOnlineFeature(ModuleDefine& modules) {
    auto online = modules.addController<ActivityOnlineController>(ModuleID::ActivityOnline);
    online.addScreen(UI::ActivityOnlineAwardView, {.touchClose = true});
}

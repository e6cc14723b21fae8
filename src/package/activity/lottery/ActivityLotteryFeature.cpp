#include "core/mvc/ModuleDefine.h"
#include "package/activity/lottery/ActivityLotteryController.h"

void registerActivityLotteryFeature(ModuleDefine& modules) {
    modules.addController<ActivityLotteryController>(ModuleID::ActivityLottery);
}

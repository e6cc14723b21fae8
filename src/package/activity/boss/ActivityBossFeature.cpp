#include "core/mvc/ModuleDefine.h"
#include "package/activity/boss/ActivityBossController.h"
#include "package/activity/boss/model/ActivityBossModel.h"

void registerActivityBossFeature(ModuleDefine& modules) {
    modules.addController<ActivityBossController>(ModuleID::ActivityBoss);
}

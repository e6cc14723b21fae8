#include "core/mvc/ModuleDefine.h"
#include "package/activity/score/ActivityScoreController.h"

void registerActivityScoreFeature(ModuleDefine& modules) {
    modules.addController<ActivityScoreController>(ModuleID::ActivityScore);
}

#include "core/mvc/ModuleDefine.h"
#include "package/activity/recruit/ActivityRecruitController.h"

void registerActivityRecruitFeature(ModuleDefine& modules) {
    modules.addController<ActivityRecruitController>(ModuleID::ActivityRecruit);
}

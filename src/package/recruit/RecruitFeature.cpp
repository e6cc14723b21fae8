#include "core/mvc/ModuleDefine.h"
#include "package/recruit/RecruitController.h"

void registerRecruitFeature(ModuleDefine& modules) {
    modules.addController<RecruitController>(ModuleID::Recruit);
}

#include "core/mvc/ModuleDefine.h"
#include "package/recruit/RecruitController.h"
#include "package/recruit/model/RecruitModel.h"

void registerRecruitFeature(ModuleDefine& modules) {
    modules.addController<RecruitController>(ModuleID::Recruit);
}

#include "core/mvc/ModuleDefine.h"
#include "package/rank/RankController.h"
#include "package/rank/model/RankModel.h"

void registerRankFeature(ModuleDefine& modules) {
    modules.addController<RankController>(ModuleID::Rank);
}

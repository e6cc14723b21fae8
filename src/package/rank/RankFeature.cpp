#include "core/mvc/ModuleDefine.h"
#include "package/rank/RankController.h"

void registerRankFeature(ModuleDefine& modules) {
    modules.addController<RankController>(ModuleID::Rank);
}

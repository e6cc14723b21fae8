#include "package/video/model/VideoModel.h"

#include "core/NotBuilt.h"

BattleId VideoModel::getCurVideoListId() const {
    return notBuilt<BattleId>("video");
}

bool VideoModel::getHasRedPt() const {
    return notBuilt<bool>("video");
}

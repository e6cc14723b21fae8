#include "package/rank/model/RankModel.h"

#include "core/NotBuilt.h"

std::vector<Ref<RankInfoVo>> RankModel::getRankList(RankType, RankSubtype) const {
    return notBuilt<std::vector<Ref<RankInfoVo>>>("rank");
}

Ref<RankInfoVo> RankModel::getMyRankInfoVo(RankType) const {
    return notBuilt<Ref<RankInfoVo>>("rank");
}

bool RankModel::hasTaskAwardRedPt() const {
    return notBuilt<bool>("rank");
}

#pragma once

#include "core/mvc/BaseModel.h"
#include "package/rank/model/RankDefine.h"

class RankInfoVo;

/// The state and rules of leaderboards.
class RankModel : public BaseModel {
public:
    std::vector<Ref<RankInfoVo>> getRankList(RankType type, RankSubtype subtype) const;
    /// Null until it has arrived.
    Ref<RankInfoVo> getMyRankInfoVo(RankType type) const;
    bool hasTaskAwardRedPt() const;
};

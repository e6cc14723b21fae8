#pragma once

#include "package/common/GameTypes.h"
#include "package/rank/model/RankDefine.h"

/// One row of a leaderboard.
class RankInfoVo {
public:
    /// 0 or empty when the row lacks the key.
    Amount getValueByKey(RankAttrKey key) const;
    std::string getTextByKey(RankAttrKey key) const;
    PlayerId getPlayerId() const;
};

#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"
#include "package/rank/model/RankDefine.h"

/// A goal set on a board. The server counts it, and its first achievers are shown.
struct RankTaskCfg {
    RankType rank_type{};
    /// With the goal's `value` for {0}.
    TextId task_name;
    Amount value = 0;
    ItemCounts award;
    FIELDS(rank_type, task_name, value, award)
};
TABLE(getRankTaskAwardCfg, "rank_task_config", RankTaskCfg)

/// A band of the wish board's awards, numbered from 1 in the order of ranks.
struct WishWellAwardCfg {
    int min = 0, max = 0;
    ItemCounts awards;
    FIELDS(min, max, awards)
};
TABLE(getWishWellAwardsCfg, "wish_well_awards_config", WishWellAwardCfg)

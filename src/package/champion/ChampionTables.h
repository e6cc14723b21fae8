/*
 * Maps bands of final places to their awards, with a separate set for merged servers.
 */
#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// A band of final places; see `findRankBand`.
struct ChampionAwardCfg {
    int min = 0, max = 0;
    ItemCounts awards, merge_awards;
    FIELDS(min, max, awards, merge_awards)

    const ItemCounts& getAwards(bool isMergedServer) const { return isMergedServer ? merge_awards : awards; }
    // A band from 4 to 8 reads "4-8", one from 1 to 1 just "1".
    std::string getLabel() const { return min == max ? std::to_string(min) : fmt::format("{}-{}", min, max); }
};
TABLE(getChampionAwardsCfg, "champion_rank_config", ChampionAwardCfg)

/*
 * Holds the arena's awards by band of ranks, in one set for ordinary servers and one for merged
 * servers, between which the getters choose.
 */
#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// A band of ranks; see `findRankBand`.
struct ArenaAwardCfg {
    int min = 0, max = 0;
    ItemCounts daily_awards, weekly_rewards;
    // Replaces the pair above when isMergedServer is true. Nothing falls back to the ordinary
    // lists, so a list left empty here means no awards.
    ItemCounts merge_daily_awards, merge_weekly_rewards;
    FIELDS(min, max, daily_awards, weekly_rewards, merge_daily_awards, merge_weekly_rewards)

    const ItemCounts& getDaily(bool isMergedServer) const { return isMergedServer ? merge_daily_awards : daily_awards; }
    const ItemCounts& getWeekly(bool isMergedServer) const {
        return isMergedServer ? merge_weekly_rewards : weekly_rewards;
    }
};
TABLE(getArenaAwardCfg, "arena_awards_config", ArenaAwardCfg)

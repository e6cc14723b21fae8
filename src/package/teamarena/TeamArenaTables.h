/*
 * Describes the league's two award tables: one by number of challenges, the other by bands of
 * ranks.
 */
#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/RankBands.h"

/// What a team earns by its challenges.
struct TeamArenaAwardCfg {
    int challenge_num = 0;
    ItemCounts awards;
    FIELDS(challenge_num, awards)
};
TABLE(getTeamArenaAwardConfig, "team_arena_award_config", TeamArenaAwardCfg)

TABLE(getTeamArenaRankAwardConfig, "team_arena_rank_award_config", RankAwardCfg)

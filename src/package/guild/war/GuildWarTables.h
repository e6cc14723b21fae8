#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

struct GuildBattleVsCfg {
    /// What each won challenge gives.
    ItemCounts win_reward;
    FIELDS(win_reward)
};
TABLE(getGuildBattleVsCfg, "guild_battle_vs_config", GuildBattleVsCfg)

/// The score of a challenge.
struct GuildBattleScoreCfg {
    /// The place of the defender in the line of his guild.
    int id = 0;
    /// The level of the challenge.
    int star = 0;
    Amount win_score = 0;
    FIELDS(id, star, win_score)
};
TABLE(getGuildBattleScoreCfg, "guild_battle_score_config", GuildBattleScoreCfg)

/// The awards of the ranks from `min` to `max`.
struct GuildBattleRankCfg {
    int min = 0, max = 0;
    ItemCounts award;
    FIELDS(min, max, award)
};
TABLE(getGuildBattleRankCfg, "guild_battle_rank_config", GuildBattleRankCfg)

#pragma once

#include "core/config/ConfigTable.h"

/// One level of a guild.
struct GuildLevelCfg {
    /// The experience that completes the level.
    Amount exp = 0;
    /// The most members, and the most vice masters among them.
    int num = 0, vice_num = 0;
    FIELDS(exp, num, vice_num)
};
TABLE(getGuildConfig, "guild_config", GuildLevelCfg)

#pragma once

#include "package/common/GameTypes.h"

enum class GuildApplyState { CanApply = 1, Applied, Closed };

/// A guild as those who look for one see it.
struct GuildVo {
    GuildId guild_id{"0"};
    std::string guild_name;
    int max_member = 0, member = 0;
    /// The player level that it asks for.
    int lvl_limit = 0;
    std::string master_name;
    GuildApplyState state{};
    int lvl = 0;
    FIELDS(guild_id, guild_name, max_member, member, lvl_limit, master_name, state, lvl)

    bool getGuildMemberMaxLimit() const { return member >= max_member; }
    bool getGuildNotLvlLimit() const;
    /// Whether the player's level is high enough.
    bool getGuildIsLvlLimit() const;
};

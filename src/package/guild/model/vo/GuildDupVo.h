#pragma once

#include "core/config/ConfigTable.h"
#include "core/utils/ServerClock.h"
#include "package/common/GameTypes.h"

struct GuildDupCfg;

enum class GuildBossState { Locked, Killed, Current };

/// What a member has done to a boss.
struct GuildDupHarm {
    std::string player_name;
    Amount hurt = 0;
    FIELDS(player_name, hurt)
};

/// A boss of the guild. The guild meets them one after the other.
struct GuildDupVo {
    /// Its place in "guild_duplicate_config", from 1.
    int id = 0;
    Amount hp = 0, max_hp = 0;
    /// The boost that members have bought, in hundredths of a percent, and its end.
    Amount attack_add = 0;
    Timestamp add_left_time = 0;
    std::vector<GuildDupHarm> hurt_rank;
    /// 1 when it can be swept.
    int is_sweep = 2;
    GuildBossState state = GuildBossState::Current;
    /// The player's own damage.
    Amount hurt = 0;
    FIELDS(id, hp, max_hp, attack_add, add_left_time, hurt_rank, is_sweep, state, hurt)

    ConfigRow<GuildDupCfg> getConfig() const;
    std::string getBossName() const;
    bool getIsSweep() const { return is_sweep == 1; }
    /// 0 once its time is over.
    Amount getAttckAdd() const;
    /// Best first.
    std::vector<GuildDupHarm> getHarmRankList() const;
};

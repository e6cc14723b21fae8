#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"
#include "package/global/GameDefine.h"

/// One level of a guild.
struct GuildLevelCfg {
    /// The experience that completes the level.
    Amount exp = 0;
    /// The most members, and the most vice masters among them.
    int num = 0, vice_num = 0;
    FIELDS(exp, num, vice_num)
};
TABLE(getGuildConfig, "guild_config", GuildLevelCfg)

/// An activity level, from 0.
struct GuildActiveCfg {
    /// The experience that leads to the next level, and the awards of that step.
    Amount level_up_need = 0;
    ItemCounts awards;
    /// What the level gives to every hero.
    AttrValues attribute;
    FIELDS(level_up_need, awards, attribute)
};
TABLE(getGuildActiveCfg, "guild_active_config", GuildActiveCfg)

struct GuildActiveTaskCfg {
    TextId name;
    /// 1 has a tag of its own.
    int type = 0;
    /// How often it counts, and the experience of each time.
    int times = 0;
    Amount per_active = 0;
    FIELDS(name, type, times, per_active)
};
TABLE(getGuildActiveTaskCfg, "guild_active_task_config", GuildActiveTaskCfg)

/// The awards of the places from `min` to `max`.
struct GuildDupRankAwardCfg {
    int min = 0, max = 0;
    ItemCounts award;
    FIELDS(min, max, award)
};

/// A boss, by its place.
struct GuildDupCfg {
    HeroTid hero;
    std::vector<GuildDupRankAwardCfg> rank_awards;
    ItemCounts damage_awards, kill_awards;
    FIELDS(hero, rank_awards, damage_awards, kill_awards)
};
TABLE(getGuildDupCfg, "guild_duplicate_config", GuildDupCfg)

/// A kind of red packet.
struct GuildRedPacketCfg {
    TextId name, des, word;
    MoneyType assets_type{};
    /// What it holds in all, and in how many shares.
    Amount value = 0;
    int quota = 0;
    /// The number of its pictures.
    int red_type = 0;
    /// The price shown.
    double rmb = 0;
    /// What the three send buttons pay for.
    std::vector<int> goods;
    /// For the one who gives it.
    ItemCounts awards;
    FIELDS(name, des, word, assets_type, value, quota, red_type, rmb, goods, awards)
};
TABLE(getGuildRedPacketCfg, "guild_red_packet_config", GuildRedPacketCfg)

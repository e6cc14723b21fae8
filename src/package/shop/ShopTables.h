#pragma once

#include "base/Ids.h"
#include "core/config/ConfigTable.h"

/// Levels of the guild-war shop, from 1 on.
struct GuildBattleShopLvlCfg {
    /// The shop experience that reaches it.
    Amount exp = 0;
    FIELDS(exp)
};
TABLE(getGuildBattleShopLvlCfg, "guild_battle_shop_lvl_config", GuildBattleShopLvlCfg)

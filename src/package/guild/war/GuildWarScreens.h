/*
 * Declares the war's screens together with the data that each is opened with. Some take a server
 * packet as it is, others a struct of their own, and those without a second argument take nothing.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/battle/BattleResult.h"
#include "package/guild/war/GuildWarProtocol.h"

SCREEN(GuildWarView)
SCREEN(GuildWarAttackListView)
SCREEN(GuildWarChallengeInfoView, SC_GET_FOE_GUILD_BATTLE_INFO)
SCREEN(BattleGuildWarSuccView, BattleResult)

/// A defender and the attacks on him.
struct GuildWarRecordArgs {
    // The controller fills these by position, so their order matters.
    PlayerId id;
    int formation = 0;
    std::vector<ServerOtherHero> hero_mapping_list;
    std::vector<GuildWarDefence> record_list;
};
SCREEN(GuildWarRecordView, GuildWarRecordArgs)

struct GuildWarLogArgs {
    GuildWarLogType type{};
    std::vector<GuildWarLog> list;
};
SCREEN(GuildWarLogView, GuildWarLogArgs)

SCREEN(GuildWarBattleListView, SC_GET_GUILD_BATTLE_MATCH_LIST)
SCREEN(GuildWarRankView, SC_GET_GUILD_BATTLE_RANK)
SCREEN(GuildWarAwardListView)
SCREEN(GuildWarBoxListView, SC_GET_GUILD_BATTLE_BOX)
SCREEN(GuildWarShopView)
SCREEN(GuildWarAchievementView)

/*
 * Declares the screens of the battle together with what has to be passed to open each, such as a
 * line's partner or a defender with his city.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/battle/BattleResult.h"
#include "package/guild/war/GuildWarScreens.h"
#include "package/mergeserver/MergeServerProtocol.h"

SCREEN(MergeServerView)

/// For the screens of the line between the player's server and this one.
struct MergeLineArgs {
    int partnerId = 0;
};
SCREEN(MergeServerEnterView, MergeLineArgs)
SCREEN(MergeServerStageView, MergeLineArgs)
SCREEN(MergeServerProgress, MergeLineArgs)

SCREEN(MergeServerPointView, SC_GET_MERGE_BATTLE_POS_INFO)

struct MergeDefenderArgs {
    MergeDefender defender;
    // The defender's own pos is his place within the city, so the city's number has to travel
    // beside him.
    int city = 0;
};
SCREEN(MergeServerEnemyView, MergeDefenderArgs)
SCREEN(MergeServerNewEnemyView, MergeDefenderArgs)

SCREEN(MergeServerOvervview)
SCREEN(MergeServerRankView, SC_GET_MERGE_BATTLE_RANK)
SCREEN(MergeServerLogView, GuildWarLogArgs)
SCREEN(MergeServerDefRecrodView, GuildWarRecordArgs)
SCREEN(MergeServerTipsView)
SCREEN(BattleMergeServerSuccView, BattleResult)
SCREEN(MergeServiewShopView)

/*
 * Declares the screens of the friends module and ties each to the arguments it is opened with, so
 * that FriendController and the views agree on their type.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/battle/BattleResult.h"
#include "package/friend/FriendProtocol.h"
#include "package/viewmaster/Tab.h"

SCREEN(FriendView, TabArgs<>)
SCREEN(FriendListView)
SCREEN(FriendGiftView)
SCREEN(FriendApplicationsView)
SCREEN(FriendBlackView)
SCREEN(FriendAddView)

struct PlayerCardArgs {
    SC_GET_PLAYER_INFO player;
    // Stays at its defaults when no chat origin was remembered.
    ChatCardOrigin chat;
};
SCREEN(SamplePlayerInfoView, PlayerCardArgs)
SCREEN(LadderPlayerInfoView, SC_GET_PLAYER_INFO)

/// Reports a player.
struct AccusationArgs {
    std::string name;
    PlayerId targetPlayerId;
};
SCREEN(AccusationView, AccusationArgs)

SCREEN(BattleCompareResultView, BattleResult)

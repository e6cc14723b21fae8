#pragma once

#include <optional>

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/battle/BattleProtocol.h"
#include "package/champion/ChampionProtocol.h"

/// The championship's page of the hall in front of the arenas.
SCREEN(ChampionEnterView)
SCREEN(ChampionView)

/// The championship's own hall, and its pages.
struct ChampionMatchArgs {
    ChampionDefine::HallTab tabIndex = ChampionDefine::HallTab::MyMatch;
};
SCREEN(ChampionMatchView, ChampionMatchArgs)
SCREEN(ChampionMyMatchView)
SCREEN(ChampionGuessView)
SCREEN(ChampionTop32View)
SCREEN(ChampionRankView)
SCREEN(BarrageView)

SCREEN(ArenaChampionRankView)
SCREEN(ChampionRankAwardView)
SCREEN(ArenaChampionTop3View)
SCREEN(ChampionTop3View, SC_CHAMPION_TOP3_RESULT)
SCREEN(ChampionResultView, SC_MY_CHAMPION_RESULT)
SCREEN(ChampionMatchLogView)

// Other tournaments open these, too.

struct ChampionGuessBetArgs {
    /// Of the side on which the stake goes.
    double odds = 1;
    std::string playerName;
    /// The coins that the player holds.
    Amount totleNum = 0;
    Amount maxSelectNum = 0;
    Callback<void(Amount)> callBack;
    /// Says so when the stake is the highest.
    bool notesLimit = true;
};
SCREEN(ChampionGuessBetView, ChampionGuessBetArgs)
SCREEN(ChampionGuessLogView, ChampionDefine::InfoType)
SCREEN(BarrageEditView, ChampionDefine::InfoType)

struct ActivitySignArgs {
    /// Rich text.
    std::string content;
    ItemCounts rewardList;
    /// Left out, "Go There".
    std::string okBtnStr;
    Callback<> okFunc;
    /// The seconds until the invitation closes by itself; 0 for never.
    int cancelTime = 10;
};
SCREEN(ActivitySignView, ActivitySignArgs)

struct ChampionReport {
    BattleId battle_id;
    std::string atk_player_name, def_player_name;
    /// 1 for the attacker.
    int win_side = 0;
    std::vector<BattleReportUnit> units;
};
SCREEN(ChampionReportView, ChampionReport)

#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/champion/ChampionScreens.h"
#include "package/doraduze/DorAduzeRecords.h"
#include "package/doraduze/model/DorAduzeDefine.h"
#include "package/friend/FriendProtocol.h"

/// The map of the war.
SCREEN(DorAduzeView)
SCREEN(DorAduzeScheduleView)
SCREEN(DorAduzeStrategyView)
/// The march of the player's troop.
SCREEN(DorAduzeTripsView)
SCREEN(DorAduzeAchievementView)

/// The troops on a route of the own server.
struct DorAduzeCampArgs {
    int id = 1;
};
SCREEN(DorAduzeCampView, DorAduzeCampArgs)

/// The fights on a route.
struct DorAduzeSituationArgs {
    int id = 1;
    DorAduzeDefine::SituationTab tabIndex = DorAduzeDefine::SituationTab::Fights;
};
SCREEN(DorAduzeSituationView, DorAduzeSituationArgs)
/// One of them, with both line-ups.
SCREEN(DorAduzeWarDetailsView, DorAduzeBattleInfoVo)
SCREEN(DorAduzeReportView, ChampionReport)

struct DorAduzeGuessArgs {
    DorAduzeDefine::GuessTab tabIndex = DorAduzeDefine::GuessTab::Kills;
};
SCREEN(DorAduzeGuessView, DorAduzeGuessArgs)
SCREEN(DorAduzeGuessLogView)
struct DorAduzeGuessBetArgs {
    double odds = 1;
    std::string playerName;
    Callback<void(Amount)> callBack;
};
SCREEN(DorAduzeGuessBetView, DorAduzeGuessBetArgs)

SCREEN(DorAduzePlayerInfoView, SC_GET_PLAYER_INFO)

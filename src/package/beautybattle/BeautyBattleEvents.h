#pragma once

#include <map>

#include "core/base/EventDispatcher.h"
#include "package/beautybattle/BeautyBattleProtocol.h"

// The record of the model has changed.
EVENT(EventBeautyBattleDataInit)
EVENT(EventBeautyBattleDataUpdate)
EVENT(EventBeautyBattleAchievementUpdate)

// Answers for the open screen.
EVENT(EventBeautyBattleViewInfo, SC_BEAUTY_BATTLE_AREA_INFO)
EVENT(EventBeautyBattleAreaVote, SC_BEAUTY_BATTLE_AREA_VOTE)
EVENT(EventBeautyBattleAreaPve, SC_BEAUTY_BATTLE_AREA_PVE)
EVENT(EventBeautyBattleAreaPvp, SC_BEAUTY_BATTLE_AREA_PVP)

EVENT(EventBeautyBattleRankAward, std::vector<ActivityRankAward>)

struct ContestHero {
    int tid = 0, star = 0, lv = 0;
};
struct ContestTeam {
    ContestTeamId id;
    std::string name;
    Amount fight = 0;
    int lv = 0;
    std::vector<ContestHero> heroData;
};
struct ContestMatch {
    /// Until when it stands, in server time; 0 for none.
    std::int64_t battleTime = 0;
    /// By their places, from 1.
    std::map<int, ContestTeam> myData, targetData;
};
EVENT(EventBeautyBattleMatchInfo, ContestMatch)

/// The player comes back from a fight.
EVENT(EventBeautyBattleBackInArea)
/// The daily prompt has closed over the open map.
EVENT(EventBeautyBattleUpdateStage)

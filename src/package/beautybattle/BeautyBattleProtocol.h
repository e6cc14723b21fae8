#pragma once

#include "package/activity/ActivityRecords.h"
#include "package/task/model/TaskDefine.h"

// The state of the contest.

enum class ContestPhase { Areas = 1, Final = 2 };

/// A step of the phase.
enum class ContestStage { Vote = 1, Fight = 2, BeforeFinal = 4, FinalFight = 5, Finished = 8 };

struct SC_BEAUTY_BATTLE_INFO {
    ContestPhase phase{};
    /// In server time.
    std::int64_t phaseStartTime = 0, phaseEndTime = 0;
    ContestStage stage{};
    std::int64_t stageStartTime = 0, stageEndTime = 0;
    /// 1 once the player has been greeted with his camp.
    int first = 0;
    /// The fights and the purchases of fights that are left.
    int remaindTimes = 0, remaindBuy = 0;
    /// In diamonds.
    Amount buyPrice = 0;
    /// The areas that the player has voted for.
    std::vector<int> voteIds;
    int voteTimes = 0;
    /// Whether the player skips the fights of the final.
    bool isSkip = false;
    int shopId = 0;
    PACKET(SC_BEAUTY_BATTLE_INFO, 67001, phase, phaseStartTime, phaseEndTime, stage, stageStartTime, stageEndTime,
           first, remaindTimes, remaindBuy, buyPrice, voteIds, voteTimes, isSkip, shopId)
};
struct SC_BEAUTY_BATTLE_UPDATE_TIMES {
    int remaindTimes = 0, remaindBuy = 0;
    std::vector<int> voteIds;
    int voteTimes = 0;
    PACKET(SC_BEAUTY_BATTLE_UPDATE_TIMES, 67002, remaindTimes, remaindBuy, voteIds, voteTimes)
};
/// Buys a fight.
struct CS_BEAUTY_BATTLE_BUY_TIME {
    PACKET(CS_BEAUTY_BATTLE_BUY_TIME, 67003)
};

struct ContestAchievementState {
    int id = 0;
    TaskState state{};
    Amount curPro = 0, maxPro = 0;
    FIELDS(id, state, curPro, maxPro)
};
struct SC_BEAUTY_BATTLE_ACHIEVEMENT {
    Columns<ContestAchievementState> achievements;
    Columns<RowAward> awards;
    PACKET(SC_BEAUTY_BATTLE_ACHIEVEMENT, 67004, achievements, awards)
};
struct CS_BEAUTY_BATTLE_GET_ACHIEVEMENT_AWARD {
    int achievementId = 0;
    PACKET(CS_BEAUTY_BATTLE_GET_ACHIEVEMENT_AWARD, 67005, achievementId)
};

// The map, and its areas. Two camps, 1 and 2, fight for them; what nobody holds is of camp 0. Lists of numbers by camp
// begin with camp 1.

enum class ContestAreaType { Ordinary = 3, Final = 4 };

struct ContestArea {
    int id = 0;
    ContestAreaType type{};
    int team = 0;
    /// 1 while it can be entered.
    int state = 0;
    FIELDS(id, type, team, state)
};
struct CS_BEAUTY_BATTLE_AREA_INFO {
    PACKET(CS_BEAUTY_BATTLE_AREA_INFO, 67006)
};
struct SC_BEAUTY_BATTLE_AREA_INFO {
    /// The player's own score.
    Amount source = 0;
    int playerTeam = 0;
    /// The area with the most votes.
    int maxId = 0;
    std::vector<Amount> counts;
    Columns<ContestArea> areas;
    PACKET(SC_BEAUTY_BATTLE_AREA_INFO, 67007, source, playerTeam, maxId, counts, areas)
};
struct CS_BEAUTY_BATTLE_AREA_VOTE {
    int areaId = 0;
    PACKET(CS_BEAUTY_BATTLE_AREA_VOTE, 67008, areaId)
};
struct SC_BEAUTY_BATTLE_AREA_VOTE {
    /// The difficulty, from 1 to 3.
    int diff = 0;
    int vote = 0;
    Amount integral = 0;
    int team = 0;
    Columns<ItemCount> awardList;
    /// Who has voted.
    std::vector<std::string> logNames;
    PACKET(SC_BEAUTY_BATTLE_AREA_VOTE, 67009, diff, vote, integral, team, awardList, logNames)
};
/// Casts a vote.
struct CS_BEAUTY_BATTLE_AREA_PLAYER_VOTE {
    int areaId = 0;
    PACKET(CS_BEAUTY_BATTLE_AREA_PLAYER_VOTE, 67010, areaId)
};
/// What a player has won for his camp.
struct ContestLog {
    std::string logName;
    int logTeam = 0;
    Amount logSource = 0;
    FIELDS(logName, logTeam, logSource)
};
struct CS_BEAUTY_BATTLE_AREA_PVE {
    int areaId = 0;
    PACKET(CS_BEAUTY_BATTLE_AREA_PVE, 67011, areaId)
};
struct SC_BEAUTY_BATTLE_AREA_PVE {
    int diff = 0, isMax = 0;
    Amount integral = 0;
    int team = 0, state = 0, playerTeam = 0;
    std::vector<Amount> teamSources;
    Columns<ItemCount> awardList;
    Columns<ContestLog> logList;
    PACKET(SC_BEAUTY_BATTLE_AREA_PVE, 67012, diff, isMax, integral, team, state, playerTeam, teamSources, awardList,
           logList)
};

// The final, fought in rounds.

struct ContestRound {
    int id = 0;
    /// In server time.
    std::int64_t time = 0;
    Amount teamSource1 = 0, teamSource2 = 0;
    FIELDS(id, time, teamSource1, teamSource2)
};
struct CS_BEAUTY_BATTLE_AREA_PVP {
    PACKET(CS_BEAUTY_BATTLE_AREA_PVP, 67013)
};
struct SC_BEAUTY_BATTLE_AREA_PVP {
    Amount integral = 0;
    int curRound = 0;
    std::vector<Amount> counts;
    Columns<ContestRound> roundData;
    Columns<ContestLog> logList;
    Columns<ItemCount> awardList;
    PACKET(SC_BEAUTY_BATTLE_AREA_PVP, 67014, integral, curRound, counts, roundData, logList, awardList)
};
struct CS_BEAUTY_BATTLE_RANK_AWARD {
    PACKET(CS_BEAUTY_BATTLE_RANK_AWARD, 67015)
};
struct SC_BEAUTY_BATTLE_RANK_AWARD {
    Columns<ActivityRankBand> bands;
    Columns<RowAward> awards;
    PACKET(SC_BEAUTY_BATTLE_RANK_AWARD, 67016, bands, awards)
};

// A match of the final: the player's three teams against those of an opponent.

struct CS_BEAUTY_BATTLE_FORMATION_INFO {
    PACKET(CS_BEAUTY_BATTLE_FORMATION_INFO, 67017)
};
struct SC_BEAUTY_BATTLE_FORMATION_INFO {
    /// The types of the line-ups that stay out.
    std::vector<int> hideIds;
    PACKET(SC_BEAUTY_BATTLE_FORMATION_INFO, 67018, hideIds)
};
struct CS_BEAUTY_BATTLE_SET_MATCH {
    std::vector<int> hideIds;
    PACKET(CS_BEAUTY_BATTLE_SET_MATCH, 67019, hideIds)
};

using ContestTeamId = Id<"contest team">;

struct ContestServerTeam {
    ContestTeamId id;
    std::string name;
    Amount fight = 0;
    int lv = 0;
    FIELDS(id, name, fight, lv)
};
struct ContestServerHero {
    ContestTeamId team;
    HeroTid tid;
    int star = 0, lv = 0;
    FIELDS(team, tid, star, lv)
};
struct CS_BEAUTY_BATTLE_PVP_INFO {
    PACKET(CS_BEAUTY_BATTLE_PVP_INFO, 67020)
};
struct SC_BEAUTY_BATTLE_PVP_INFO {
    /// Until when the match stands, in server time; 0 for none.
    std::int64_t battleTime = 0;
    // The orders are the places of the teams, from 1.
    Columns<ContestServerTeam> myTeams;
    Columns<ContestServerHero> myHeroes;
    std::vector<int> myOrders;
    Columns<ContestServerTeam> targetTeams;
    Columns<ContestServerHero> targetHeroes;
    std::vector<int> targetOrders;
    PACKET(SC_BEAUTY_BATTLE_PVP_INFO, 67021, battleTime, myTeams, myHeroes, myOrders, targetTeams, targetHeroes,
           targetOrders)
};
/// Asks for an opponent.
struct CS_BEAUTY_BATTLE_MATCH {
    PACKET(CS_BEAUTY_BATTLE_MATCH, 67022)
};
struct CS_BEAUTY_BATTLE_MATCH_LIST {
    /// The player's teams in their new order; none while no match stands.
    std::vector<ContestTeamId> teamIds;
    PACKET(CS_BEAUTY_BATTLE_MATCH_LIST, 67023, teamIds)
};
struct CS_BEAUTY_BATTLE_IS_SKIP {
    bool isSkip = false;
    PACKET(CS_BEAUTY_BATTLE_IS_SKIP, 67024, isSkip)
};
struct CS_BEAUTY_BATTLE_BATTLE_START {
    PACKET(CS_BEAUTY_BATTLE_BATTLE_START, 67025)
};

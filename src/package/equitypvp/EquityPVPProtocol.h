#pragma once

#include "package/equitypvp/EquityPVPRecords.h"
#include "package/equitypvp/model/EquityPVPDefine.h"

struct SC_GET_ALL_PEOPLE_COMPETITION_STATE {
    /// 1 while the contest runs.
    int state = 0;
    std::int64_t endTime = 0;
    PACKET(SC_GET_ALL_PEOPLE_COMPETITION_STATE, 68001, state, endTime)
};

struct CS_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO {
    PACKET(CS_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO, 68002)
};
struct SC_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO {
    int dan = 1;
    Amount score = 0;
    /// What is left of the day's challenges, and of the purchases of more.
    int challengeCount = 0, buyCount = 0;
    Columns<EquityDan> dans;
    int isShowBuff = 0;
    PACKET(SC_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO, 68003, dan, score, challengeCount, buyCount, dans, isShowBuff)
};
struct SC_UPDATE_PLAYER_PEOPLE_COMPETITION_INFO {
    int dan = 1;
    Amount score = 0;
    Columns<EquityDanAward> dans;
    int isShowBuff = 0;
    PACKET(SC_UPDATE_PLAYER_PEOPLE_COMPETITION_INFO, 68004, dan, score, dans, isShowBuff)
};

struct CS_GET_ALL_PEOPLE_COMPETITION_DAN_INFO {
    int dan = 0;
    PACKET(CS_GET_ALL_PEOPLE_COMPETITION_DAN_INFO, 68005, dan)
};
struct SC_GET_ALL_PEOPLE_COMPETITION_DAN_INFO {
    int dan = 0;
    /// All players of the dan, of whom `players` are the best.
    int num = 0;
    Columns<EquityDanPlayer> players;
    PACKET(SC_GET_ALL_PEOPLE_COMPETITION_DAN_INFO, 68006, dan, num, players)
};

struct CS_ALL_PEOPLE_COMPETITION_MATCH {
    EquityPVPDefine::MatchType matchType{};
    PACKET(CS_ALL_PEOPLE_COMPETITION_MATCH, 68007, matchType)
};
struct SC_ALL_PEOPLE_COMPETITION_MATCH {
    /// 1 when there is an opponent.
    int result = 0;
    int count = 0;
    Columns<EquityCandidate> candidates;
    Amount enemyScore = 0;
    PlayerId enemyid;

    // A team without power does not take part; the first always does.
    Amount power1 = 0;
    int type1 = 0;
    Columns<EquityHero> heroes1;
    Amount power2 = 0;
    int type2 = 0;
    Columns<EquityHero> heroes2;
    Amount power3 = 0;
    int type3 = 0;
    Columns<EquityHero> heroes3;

    /// The seconds since the opponent was found.
    int matchTime = 0;
    PACKET(SC_ALL_PEOPLE_COMPETITION_MATCH, 68008, result, count, candidates, enemyScore, enemyid, power1, type1,
           heroes1, power2, type2, heroes2, power3, type3, heroes3, matchTime)
};

struct CS_ALL_PEOPLE_COMPETITION_CHALLENGE {
    PACKET(CS_ALL_PEOPLE_COMPETITION_CHALLENGE, 68009)
};
struct SC_ALL_PEOPLE_COMPETITION_CHALLENGE {
    int result = 0;
    PACKET(SC_ALL_PEOPLE_COMPETITION_CHALLENGE, 68010, result)
};

/// The player was attacked.
struct SC_ALL_PEOPLE_COMPETITION_SCORE_CHANGE {
    Amount newScore = 0, oldScore = 0;
    PACKET(SC_ALL_PEOPLE_COMPETITION_SCORE_CHANGE, 68011, newScore, oldScore)
};

struct CS_PLAYER_ALL_PEOPLE_COMPETITION_LOG {
    PACKET(CS_PLAYER_ALL_PEOPLE_COMPETITION_LOG, 68012)
};
struct SC_PLAYER_ALL_PEOPLE_COMPETITION_LOG {
    Columns<EquityBattleRecord> records;
    PACKET(SC_PLAYER_ALL_PEOPLE_COMPETITION_LOG, 68013, records)
};
/// A battle has been recorded that the player has not looked at.
struct SC_PLAYER_PEOPLE_COMPETITION_BATTLE_RED {
    PACKET(SC_PLAYER_PEOPLE_COMPETITION_BATTLE_RED, 68014)
};
/// The fights of a recorded battle come as a `SC_VIDEO_LIST`.
struct CS_GET_PEOPLE_COMPETITION_VIDEO_DETAILS {
    BattleId battleNum;
    PACKET(CS_GET_PEOPLE_COMPETITION_VIDEO_DETAILS, 68015, battleNum)
};

struct CS_GET_PEOPLE_COMPETITION_CHALLENGE_DAN_AWARD {
    int dan = 0;
    PACKET(CS_GET_PEOPLE_COMPETITION_CHALLENGE_DAN_AWARD, 68016, dan)
};
struct SC_GET_PEOPLE_COMPETITION_CHALLENGE_DAN_AWARD {
    /// 1 when it is claimed.
    int result = 0;
    int dan = 0;
    PACKET(SC_GET_PEOPLE_COMPETITION_CHALLENGE_DAN_AWARD, 68017, result, dan)
};

struct CS_PEOPLE_COMPETITION_BUY_COUNT {
    PACKET(CS_PEOPLE_COMPETITION_BUY_COUNT, 68018)
};
struct SC_PEOPLE_COMPETITION_BUY_COUNT {
    int challengeCount = 0, buyCount = 0;
    /// 1 when a challenge was bought, 2 when there is only news of the counts.
    int result = 0;
    PACKET(SC_PEOPLE_COMPETITION_BUY_COUNT, 68019, challengeCount, buyCount, result)
};

struct CS_GET_PEOPLE_COMPETITION_DAN_AWARD_INFO {
    int awardInfoKind = 0, awardInfoValue = 0;
    PACKET(CS_GET_PEOPLE_COMPETITION_DAN_AWARD_INFO, 68020, awardInfoKind, awardInfoValue)
};
struct SC_GET_PEOPLE_COMPETITION_DAN_AWARD_INFO {
    int awardInfoKind = 0;
    Columns<EquityDanAwardIndex> dans;
    PACKET(SC_GET_PEOPLE_COMPETITION_DAN_AWARD_INFO, 68021, awardInfoKind, dans)
};

struct CS_GET_PLAYER_PEOPLE_COMPETITION_RANK_RATE {
    PACKET(CS_GET_PLAYER_PEOPLE_COMPETITION_RANK_RATE, 68022)
};
struct SC_GET_PLAYER_PEOPLE_COMPETITION_RANK_RATE {
    /// The player's place in percent of all players.
    int rank = 1;
    PACKET(SC_GET_PLAYER_PEOPLE_COMPETITION_RANK_RATE, 68023, rank)
};

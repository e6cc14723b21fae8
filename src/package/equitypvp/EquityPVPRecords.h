#pragma once

#include "package/common/GameTypes.h"
#include "package/fashion/FashionKeys.h"

/// A player among whom the match is drawn.
struct EquityCandidate {
    PlayerId id;
    std::string name;
    int frame = 1, lv = 1, headId = 1;
    /// His figure.
    int img = 1;
    FIELDS(id, name, frame, lv, headId, img)
};

struct EquityHero {
    HeroTid tid;
    int lv = 0, star = 0;
    SkinKey fashion;
    /// A cell of the grid, or the substitute's.
    int pos = 0;
    FIELDS(tid, lv, star, fashion, pos)
};

struct EquityTeam {
    Amount power = 0;
    int formationId = 0;
    std::vector<EquityHero> list;
};

/// What the server has found for the player.
struct EquityMatch {
    bool isFound = false;
    /// How often the player may still ask for another opponent.
    int rematches = 0;
    std::vector<EquityCandidate> candidates;
    Amount enemyScore = 0;
    PlayerId enemyId;
    std::vector<EquityTeam> teams;
};

enum class DanAwardState { NotReached = 0, Claimable, Claimed };

struct EquityDan {
    int dan = 0;
    int playerNum = 0;
    DanAwardState awardState{};
    FIELDS(dan, playerNum, awardState)
};
struct EquityDanAward {
    int dan = 0;
    DanAwardState awardState{};
    FIELDS(dan, awardState)
};
struct EquityDanAwardIndex {
    int dan = 0;
    /// From 1.
    int awardIndex = 1;
    FIELDS(dan, awardIndex)
};

/// A player of a dan.
struct EquityDanPlayer {
    PlayerId pid;
    std::string name;
    int frame = 1, sex = 0, vip = 0, lv = 1, headId = 1;
    Amount score = 0;
    FIELDS(pid, name, frame, sex, vip, lv, headId, score)
};

/// A past battle of the player's. Names begin with the server in square brackets.
struct EquityBattleRecord {
    /// 1 when the attacker won.
    int win_side = 0;
    BattleId battle_id;
    std::int64_t timestamp = 0;

    PlayerId atkId;
    std::string atkName;
    int atkHeadFrame = 1, atkvip = 0, atkLv = 1, atkheadId = 1;
    Amount atkFight = 0;
    /// Before the battle, and after it.
    Amount atkScore = 0, atkScoreChange = 0;
    /// The attacker fought with the buff of the season.
    int isShowBuff = 0;

    std::string defName;
    int defHeadFrame = 1, defvip = 0, defLv = 1, defheadId = 1;
    Amount defFight = 0;
    Amount defScore = 0, defScoreChange = 0;
    FIELDS(win_side, battle_id, timestamp, atkId, atkName, atkHeadFrame, atkvip, atkLv, atkheadId, atkFight, atkScore,
           atkScoreChange, isShowBuff, defName, defHeadFrame, defvip, defLv, defheadId, defFight, defScore,
           defScoreChange)
};

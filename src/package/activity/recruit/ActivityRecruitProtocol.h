#pragma once

#include "package/activity/ActivityRecords.h"

enum class EventRecruit { One = 1, Ten, Free };

// The king recruit.

struct CS_YUNYING_KING_RECRUIT {
    int activityId = 0;
    /// Never a free one.
    EventRecruit recruitType{};
    PACKET(CS_YUNYING_KING_RECRUIT, 88001, activityId, recruitType)
};
struct CS_YUNYING_KING_RECRUIT_TARGET_AWARD {
    int activityId = 0, targetId = 0;
    PACKET(CS_YUNYING_KING_RECRUIT_TARGET_AWARD, 88002, activityId, targetId)
};
struct CS_KING_RECRUIT_HIT {
    int activityId = 0;
    PACKET(CS_KING_RECRUIT_HIT, 88003, activityId)
};
struct SC_YUNYING_KING_RECRUIT_INFO {
    int activityId = 0;
    /// Recruits made, which the targets ask for.
    int totleNum = 0;
    std::vector<ScoreTarget> targetList;
    /// The first is what a recruit costs.
    Columns<ItemCount> costList;
    int sunQuanMax = 0, hitState = 0;
    PACKET(SC_YUNYING_KING_RECRUIT_INFO, 88004, activityId, totleNum, targetList, costList, sunQuanMax, hitState)
};
struct KingRecruitHero {
    HeroId id;
    HeroTid tid;
    FIELDS(id, tid)
};
struct SC_YUNYING_KING_RECRUIT {
    int activityId = 0;
    std::vector<KingRecruitHero> heroList;
    PACKET(SC_YUNYING_KING_RECRUIT, 88005, activityId, heroList)
};

// The star recruit, with a hero of the player's choice.

struct StarRecruitTarget {
    int id = 0;
    ITEM_AWARD_STATE state{};
    int need = 0;
    ItemTid tid;
    Amount num = 0;
    FIELDS(id, state, need, tid, num)
};

struct CS_YUNYING_STAR_RECRUIT {
    int activityId = 0;
    EventRecruit recruitType{};
    PACKET(CS_YUNYING_STAR_RECRUIT, 88006, activityId, recruitType)
};
struct CS_YUNYING_STAR_RECRUIT_TARGET_AWARD {
    int activityId = 0, targetId = 0;
    PACKET(CS_YUNYING_STAR_RECRUIT_TARGET_AWARD, 88007, activityId, targetId)
};
/// Buys recruit items for diamonds.
struct CS_YUNYING_STAR_RECRUIT_BUY {
    int activityId = 0, count = 1;
    PACKET(CS_YUNYING_STAR_RECRUIT_BUY, 88008, activityId, count)
};
struct CS_STAR_RECRUIT_HIT {
    int activityId = 0;
    PACKET(CS_STAR_RECRUIT_HIT, 88009, activityId)
};
/// Asks which heroes can be chosen.
struct CS_YUNYING_STAR_RECRUIT_LOOK {
    int activityId = 0;
    PACKET(CS_YUNYING_STAR_RECRUIT_LOOK, 88010, activityId)
};
struct CS_YUNYING_STAR_RECRUIT_SELECT {
    int activityId = 0;
    HeroTid heroTid;
    PACKET(CS_YUNYING_STAR_RECRUIT_SELECT, 88011, activityId, heroTid)
};
struct SC_YUNYING_STAR_RECRUIT_INFO {
    int activityId = 0;
    Columns<StarRecruitTarget> targetList;
    /// Recruits made.
    int totleNum = 0;
    ItemTid costTid;
    /// The chosen hero.
    HeroTid targetId;
    int maxNum = 0;
    /// Diamonds to choose another.
    Amount selectCostNum = 0;
    /// Recruit items that can still be bought, and the diamonds for one.
    int buyNum = 0;
    Amount buyCostNum = 0;
    /// Free recruits, and when the next comes, in server time.
    int freeNum = 0;
    std::int64_t freeTime = 0;
    int hitState = 0;
    PACKET(SC_YUNYING_STAR_RECRUIT_INFO, 88012, activityId, targetList, totleNum, costTid, targetId, maxNum,
           selectCostNum, buyNum, buyCostNum, freeNum, freeTime, hitState)
};
struct StarRecruitHero {
    HeroTid tid;
    HeroId id;
    FIELDS(tid, id)
};
struct SC_YUNYING_STAR_RECRUIT {
    int activityId = 0;
    Columns<StarRecruitHero> heroList;
    PACKET(SC_YUNYING_STAR_RECRUIT, 88013, activityId, heroList)
};
// A result of 1 is success.
struct SC_YUNYING_STAR_RECRUIT_BUY_BACK {
    int activityId = 0, result = 0;
    PACKET(SC_YUNYING_STAR_RECRUIT_BUY_BACK, 88014, activityId, result)
};
struct SC_YUNYING_STAR_RECRUIT_LOOK_BACK {
    int activityId = 0;
    std::vector<HeroTid> cfgHerTidList;
    PACKET(SC_YUNYING_STAR_RECRUIT_LOOK_BACK, 88015, activityId, cfgHerTidList)
};
struct SC_YUNYING_STAR_RECRUIT_SELECT_BACK {
    int activityId = 0, result = 0;
    PACKET(SC_YUNYING_STAR_RECRUIT_SELECT_BACK, 88016, activityId, result)
};

// The god recruit. The heroes that can be chosen are told by their items.

struct GodRecruitAward {
    int id = 0;
    ItemTid tid;
    Amount num = 0;
    FIELDS(id, tid, num)
};

/// Asks for all awards that there are.
struct CS_CFG_GOD_RECRUIT {
    int activityId = 0;
    PACKET(CS_CFG_GOD_RECRUIT, 88017, activityId)
};
struct CS_GOD_RECRUIT {
    int activityId = 0, times = 1;
    PACKET(CS_GOD_RECRUIT, 88018, activityId, times)
};
struct CS_SELECT_GOD_HERO {
    int activityId = 0;
    ItemTid targetTid;
    PACKET(CS_SELECT_GOD_HERO, 88019, activityId, targetTid)
};
/// Buys recruit items.
struct CS_BUG_RECRUIT_COST_TID {
    int activityId = 0, count = 1;
    PACKET(CS_BUG_RECRUIT_COST_TID, 88020, activityId, count)
};
/// Asks which heroes can be chosen.
struct CS_CFG_TARGET_HERO {
    int activityId = 0;
    PACKET(CS_CFG_TARGET_HERO, 88021, activityId)
};
struct SC_CFG_GOD_RECRUIT_BACK {
    int activityId = 0;
    Columns<GodRecruitAward> awardList;
    PACKET(SC_CFG_GOD_RECRUIT_BACK, 88022, activityId, awardList)
};
struct SC_SEND_GOD_RECRUIT_INFO {
    int activityId = 0;
    /// The chosen hero.
    ItemTid targetId;
    /// Recruits made.
    int recruitTime = 0;
    int buyTime = 0;
    ItemTid recruitCostTid;
    /// Diamonds to choose another.
    Amount selectCostNum = 0;
    int hitState = 0;
    PACKET(SC_SEND_GOD_RECRUIT_INFO, 88023, activityId, targetId, recruitTime, buyTime, recruitCostTid, selectCostNum,
           hitState)
};
struct SC_GOD_RECRUIT_BACK {
    int activityId = 0;
    /// Of a hero won, if there is one.
    HeroId heroID;
    Columns<ItemCount> awardList;
    PACKET(SC_GOD_RECRUIT_BACK, 88024, activityId, heroID, awardList)
};
struct SC_SELECT_GOD_HERO_BACK {
    int activityId = 0;
    ItemTid heroId;
    int result = 0;
    PACKET(SC_SELECT_GOD_HERO_BACK, 88025, activityId, heroId, result)
};
struct SC_BUG_RECRUIT_COST_TID_BACK {
    int activityId = 0, result = 0;
    PACKET(SC_BUG_RECRUIT_COST_TID_BACK, 88026, activityId, result)
};
struct SC_CFG_TARGET_HERO_BACK {
    int activityId = 0;
    std::vector<ItemTid> cfgHerTidList;
    PACKET(SC_CFG_TARGET_HERO_BACK, 88027, activityId, cfgHerTidList)
};

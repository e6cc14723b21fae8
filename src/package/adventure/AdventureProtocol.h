#pragma once

#include "package/adventure/AdventureRecords.h"

struct SC_ADVENTURE_INFO {
    int floor = 0;
    std::int64_t resetTime = 0;
    int killNum = 0;
    HeroId chooseHeroId;
    AdventureDefine::SkipState skipState{};
    std::vector<AdventureGrid> grids;
    std::vector<AdventureBlessingInfoVo> blessings;
    std::vector<AdventureHeroInfoVo> heroes;
    /// The index of each is the count of kills that earns it.
    std::vector<ServerAwardState> targetAwards;
    PACKET(SC_ADVENTURE_INFO, 46001, floor, resetTime, killNum, chooseHeroId, skipState, grids, blessings, heroes,
           targetAwards)
};

// What changes of it.

struct SC_ADVENTURE_FLOOR_UPDATE {
    int floor = 0;
    PACKET(SC_ADVENTURE_FLOOR_UPDATE, 46002, floor)
};
struct SC_ADVENTURE_KILL_NUM_UPDATE {
    int killNum = 0;
    PACKET(SC_ADVENTURE_KILL_NUM_UPDATE, 46003, killNum)
};
struct SC_ADVENTURE_CHOOSE_HERO_UPDATE {
    HeroId heroId;
    PACKET(SC_ADVENTURE_CHOOSE_HERO_UPDATE, 46004, heroId)
};
struct SC_ADVENTURE_GRID_INFO_UPDATE {
    std::vector<AdventureGrid> grids;
    PACKET(SC_ADVENTURE_GRID_INFO_UPDATE, 46005, grids)
};
struct SC_ADVENTURE_BLESSING_INFO_UPDATE {
    std::vector<AdventureBlessingInfoVo> blessings;
    PACKET(SC_ADVENTURE_BLESSING_INFO_UPDATE, 46006, blessings)
};
struct SC_ADVENTURE_HERO_INFO_UPDATE {
    std::vector<AdventureHeroInfoVo> heroes;
    PACKET(SC_ADVENTURE_HERO_INFO_UPDATE, 46007, heroes)
};

struct AdventureTargetState {
    int index = 0;
    ITEM_AWARD_STATE state{};
    FIELDS(index, state)
};
struct SC_ADVENTURE_TARGET_AWARD_UPDATE {
    std::vector<AdventureTargetState> awards;
    PACKET(SC_ADVENTURE_TARGET_AWARD_UPDATE, 46008, awards)
};

/// Skips fights from now on, or no longer.
struct CS_ADVENTURE_SKIP_BATTLE {
    PACKET(CS_ADVENTURE_SKIP_BATTLE, 46009)
};
struct SC_ADVENTURE_SKIP_BATTLE {
    AdventureDefine::SkipState skipState{};
    PACKET(SC_ADVENTURE_SKIP_BATTLE, 46010, skipState)
};

struct CS_ADVENTURE_CHOOSE_HERO_LIST {
    std::vector<HeroId> heroIds;
    PACKET(CS_ADVENTURE_CHOOSE_HERO_LIST, 46011, heroIds)
};
struct SC_ADVENTURE_CHOOSE_HERO_LIST {
    PACKET(SC_ADVENTURE_CHOOSE_HERO_LIST, 46012)
};
/// Who fights next.
struct CS_ADVENTURE_CHOOSE_HERO {
    HeroId heroId;
    PACKET(CS_ADVENTURE_CHOOSE_HERO, 46013, heroId)
};

struct CS_ADVENTURE_GRID_OPERATE {
    int gridId = 0;
    std::vector<AdventureDefine::EventParamKey> types;
    /// One for each type.
    std::vector<int> values;
    PACKET(CS_ADVENTURE_GRID_OPERATE, 46014, gridId, types, values)
};
/// What an operation changes comes in packets of its own.
struct SC_ADVENTURE_GRID_OPERATE {
    int gridId = 0, result = 0;
    PACKET(SC_ADVENTURE_GRID_OPERATE, 46015, gridId, result)
};

struct CS_ADVENTURE_USE_BLESSING {
    AdventureDefine::BlessingType type{};
    /// A hero to heal, the cell of a guard to kill, or nothing.
    std::string target;
    PACKET(CS_ADVENTURE_USE_BLESSING, 46016, type, target)
};
struct CS_ADVENTURE_BUY_BLESSING {
    AdventureDefine::BlessingType type{};
    Amount count = 0;
    PACKET(CS_ADVENTURE_BUY_BLESSING, 46017, type, count)
};
/// A merchant has come.
struct SC_ADVENTURE_SUMMON_MERCHANT {
    std::vector<AdventureGoodsInfoVo> goods;
    PACKET(SC_ADVENTURE_SUMMON_MERCHANT, 46018, goods)
};

struct CS_ADVENTURE_SHOP_INFO {
    PACKET(CS_ADVENTURE_SHOP_INFO, 46019)
};
struct SC_ADVENTURE_SHOP_INFO {
    std::vector<AdventureGoodsInfoVo> goods;
    PACKET(SC_ADVENTURE_SHOP_INFO, 46020, goods)
};
struct CS_ADVENTURE_BUY_GOODS {
    int goodsId = 0;
    PACKET(CS_ADVENTURE_BUY_GOODS, 46021, goodsId)
};
struct SC_ADVENTURE_SHOP_INFO_UPDATE {
    std::vector<AdventureGoodsInfoVo> goods;
    PACKET(SC_ADVENTURE_SHOP_INFO_UPDATE, 46022, goods)
};

struct CS_ADVENTURE_ATTR_BUFF_INFO {
    PACKET(CS_ADVENTURE_ATTR_BUFF_INFO, 46023)
};
struct SC_ADVENTURE_ATTR_BUFF_INFO {
    /// Won on the way, and granted by activities.
    Columns<AttrValue> attrs, activityAttrs;
    PACKET(SC_ADVENTURE_ATTR_BUFF_INFO, 46024, attrs, activityAttrs)
};

/// Claims whatever can be claimed.
struct CS_ADVENTURE_GET_TARGET_AWARD {
    PACKET(CS_ADVENTURE_GET_TARGET_AWARD, 46025)
};
struct CS_ADVENTURE_ENTER_NEXT {
    PACKET(CS_ADVENTURE_ENTER_NEXT, 46026)
};
/// The awards of the floor that the player has left.
struct SC_ADVENTURE_ENTER_NEXT {
    ServerItems awards;
    PACKET(SC_ADVENTURE_ENTER_NEXT, 46027, awards)
};

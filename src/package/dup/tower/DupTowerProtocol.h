#pragma once

#include "package/dup/tower/model/vo/HightTowerRecords.h"
#include "package/onhook/OnHookProtocol.h"

// The trial tower.

/// The server sends it at the entry and after every change, as it does with what follows.
struct SC_TOWER_INFO {
    /// The floor to fight next, the free tries and the purchases that are left, and the price of the next one.
    int curFloor = 0, fightTimes = 0, buyTimes = 0;
    Amount cost = 0;
    PACKET(SC_TOWER_INFO, 82001, curFloor, fightTimes, buyTimes, cost)
};
struct SC_TOWER_EXTRA_INFO {
    /// By floor, one of `ITEM_AWARD_STATE`.
    std::vector<TypeValue> list;
    PACKET(SC_TOWER_EXTRA_INFO, 82002, list)
};
struct CS_TOWER_EXTRA_GET {
    int floor = 0;
    PACKET(CS_TOWER_EXTRA_GET, 82003, floor)
};

/// What a purchase of a try is for.
enum class TowerPurchase { Try = 1, Sweep };

struct CS_TOWER_BUY_TIMES {
    TowerPurchase kind{};
    /// To be swept.
    int floor = 0;
    PACKET(CS_TOWER_BUY_TIMES, 82004, kind, floor)
};
struct CS_TOWER_PASS_INFO {
    int floor = 0;
    PACKET(CS_TOWER_PASS_INFO, 82005, floor)
};
struct SC_TOWER_PASS_INFO {
    int id = 0;
    /// At most two; the one with the higher type comes first.
    std::vector<TypeValue> list;
    PACKET(SC_TOWER_PASS_INFO, 82006, id, list)
};
struct CS_TOWER_VIDEO {
    int floor = 0;
    PACKET(CS_TOWER_VIDEO, 82007, floor)
};
struct SC_TOWER_VIDEO {
    int floor = 0;
    std::vector<StageVideoRecord> list;
    PACKET(SC_TOWER_VIDEO, 82008, floor, list)
};
struct SC_TOWER_COURSE_INFO {
    /// The tiers claimed so far, by their floors.
    std::vector<int> claimed;
    int isBuy = 0;
    /// In hundredths.
    int price = 0;
    int payId = 0;
    PACKET(SC_TOWER_COURSE_INFO, 82009, claimed, isBuy, price, payId)
};
struct CS_TOWER_GET_COURSE_AWARD {
    int numCustoms = 0;
    PACKET(CS_TOWER_GET_COURSE_AWARD, 82010, numCustoms)
};
struct SC_TOWER_GET_COURSE_AWARD {
    int numCustoms = 0;
    PACKET(SC_TOWER_GET_COURSE_AWARD, 82011, numCustoms)
};

// The high tower. The names that end in "UPDATE" carry only what has changed.

struct SC_HIGH_TOWER_INFO {
    int curFloor = 0, times = 0, buyTimes = 0;
    Amount buyPrice = 0;
    int totalStar = 0;
    PACKET(SC_HIGH_TOWER_INFO, 82020, curFloor, times, buyTimes, buyPrice, totalStar)
};
struct CS_HIGH_TOWER_BUY_TIMES {
    TowerPurchase kind{};
    int floor = 0;
    PACKET(CS_HIGH_TOWER_BUY_TIMES, 82021, kind, floor)
};
struct SC_HIGH_TOWER_PASS_LIST {
    /// The stars of each floor.
    std::vector<TypeValue> list;
    PACKET(SC_HIGH_TOWER_PASS_LIST, 82022, list)
};
struct SC_HIGH_TOWER_PASS_LIST_UPDATE {
    std::vector<TypeValue> list;
    PACKET(SC_HIGH_TOWER_PASS_LIST_UPDATE, 82023, list)
};
struct CS_HIGH_TOWER_PASS_INFO {
    int floor = 0;
    PACKET(CS_HIGH_TOWER_PASS_INFO, 82024, floor)
};
struct SC_HIGH_TOWER_PASS_INFO {
    int id = 0;
    std::vector<TypeValue> attList;
    /// The types of the star conditions that the player has met there.
    std::vector<int> condList;
    PACKET(SC_HIGH_TOWER_PASS_INFO, 82025, id, attList, condList)
};
struct CS_HIGH_TOWER_VIDEO {
    int floor = 0;
    PACKET(CS_HIGH_TOWER_VIDEO, 82026, floor)
};
struct SC_HIGH_TOWER_VIDEO {
    int floor = 0;
    std::vector<StageVideoRecord> list;
    PACKET(SC_HIGH_TOWER_VIDEO, 82027, floor, list)
};
struct SC_HIGH_TOWER_MASTER_INFO {
    std::vector<HightTowerMasterVo> list;
    PACKET(SC_HIGH_TOWER_MASTER_INFO, 82028, list)
};
struct SC_HIGH_TOWER_MASTER_INFO_UPDATE {
    std::vector<HightTowerMasterVo> list;
    PACKET(SC_HIGH_TOWER_MASTER_INFO_UPDATE, 82029, list)
};
struct SC_HIGH_TOWER_STAR_INFO {
    std::vector<ServerAwardState> list;
    PACKET(SC_HIGH_TOWER_STAR_INFO, 82030, list)
};
struct SC_HIGH_TOWER_STAR_INFO_UPDATE {
    std::vector<ServerAwardState> list;
    PACKET(SC_HIGH_TOWER_STAR_INFO_UPDATE, 82031, list)
};
struct CS_HIGH_TOWER_STAR_GET {
    int index = 0;
    PACKET(CS_HIGH_TOWER_STAR_GET, 82032, index)
};
struct SC_HIGH_TOWER_SHOP_INFO {
    std::vector<HightTowerGoodVo> list;
    PACKET(SC_HIGH_TOWER_SHOP_INFO, 82033, list)
};
struct SC_HIGH_TOWER_SHOP_INFO_UPDATE {
    std::vector<HightTowerGoodVo> list;
    PACKET(SC_HIGH_TOWER_SHOP_INFO_UPDATE, 82034, list)
};
struct CS_HIGH_TOWER_SHOP_BUY {
    int goodsId = 0;
    Amount count = 0;
    PACKET(CS_HIGH_TOWER_SHOP_BUY, 82035, goodsId, count)
};
struct SC_HIGH_TOWER_COURSE_INFO {
    /// The tiers claimed so far, by their stars.
    std::vector<int> claimed;
    int isBuy = 0;
    int price = 0;
    int payId = 0;
    PACKET(SC_HIGH_TOWER_COURSE_INFO, 82036, claimed, isBuy, price, payId)
};
struct CS_HIGH_TOWER_GET_COURSE_AWARD {
    int starCustoms = 0;
    PACKET(CS_HIGH_TOWER_GET_COURSE_AWARD, 82037, starCustoms)
};
struct SC_HIGH_TOWER_GET_COURSE_AWARD {
    int starCustoms = 0;
    PACKET(SC_HIGH_TOWER_GET_COURSE_AWARD, 82038, starCustoms)
};
/// The high tower has just opened to the player.
struct SC_HIGH_TOWER_OPEN {
    PACKET(SC_HIGH_TOWER_OPEN, 82039)
};

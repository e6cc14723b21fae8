#pragma once

#include "package/activity/ActivityRecords.h"

/// What some player has drawn.
struct DrawRecord {
    std::string player_name;
    ItemTid tid;
    std::string item_name;
    /// In server time.
    std::int64_t time = 0;
    Amount num = 0;
    FIELDS(player_name, tid, item_name, time, num)
};

// The lucky fish: a pass for money, draws with a token, and a grand prize whose winner is named later.

struct CS_YUNYING_DIVINE {
    int activityId = 0;
    PACKET(CS_YUNYING_DIVINE, 87001, activityId)
};
struct SC_YUNYING_DIVINE_INFO {
    int activityId = 0;
    /// The pass.
    bool isBuy = false;
    ItemTid divineTid;
    /// From when on the winner is shown, and the pass is no longer sold, in server time.
    std::int64_t finalOpenTime = 0, finalBuyTime = 0;
    /// The winner; empty until there is one.
    std::string luckPlayer;
    /// What the pass costs, and what it is sold under.
    double money = 0;
    int directID = 0;
    Columns<ItemCount> giftList, divineList, finalList;
    std::vector<DrawRecord> recordList;
    PACKET(SC_YUNYING_DIVINE_INFO, 87002, activityId, isBuy, divineTid, finalOpenTime, finalBuyTime, luckPlayer, money,
           directID, giftList, divineList, finalList, recordList)
};

struct WeekDivinePrize {
    ItemTid tid;
    Amount num = 0;
    /// 1 and 2 are marked.
    int type = 0;
    FIELDS(tid, num, type)
};
/// The same for the weekly fish.
struct SC_YUNYING_WEEK_DIVINE_INFO {
    int activityId = 0;
    bool isBuy = false;
    ItemTid divineTid;
    std::int64_t finalOpenTime = 0, finalBuyTime = 0;
    std::string luckPlayer;
    double money = 0;
    int directID = 0;
    Columns<ItemCount> giftList;
    Columns<WeekDivinePrize> divineList;
    Columns<ItemCount> finalList;
    Columns<DrawRecord> recordList;
    /// Which picture the grand prize has, from 1.
    int showType = 0;
    PACKET(SC_YUNYING_WEEK_DIVINE_INFO, 87003, activityId, isBuy, divineTid, finalOpenTime, finalBuyTime, luckPlayer,
           money, directID, giftList, divineList, finalList, recordList, showType)
};
struct SC_YUNYING_WEEK_DIVINE_ITEM {
    Columns<ItemCount> list;
    PACKET(SC_YUNYING_WEEK_DIVINE_ITEM, 87004, list)
};

// The blessing altar: a set of goods that are drawn one by one, and can be renewed.

struct AltarGoods {
    int id = 0;
    /// Whether they are drawn already.
    int state = 0;
    ItemTid tid;
    Amount num = 0;
    int type = 0;
    FIELDS(id, state, tid, num, type)
};

struct CS_YUNYING_BLESSING_ALTAR_REFRESH {
    int activityId = 0;
    PACKET(CS_YUNYING_BLESSING_ALTAR_REFRESH, 87005, activityId)
};
struct CS_YUNYING_BLESSING_ALTAR_BUY {
    int activityId = 0;
    PACKET(CS_YUNYING_BLESSING_ALTAR_BUY, 87006, activityId)
};
struct CS_BLESSING_ALTAR_HIT {
    int activityId = 0;
    PACKET(CS_BLESSING_ALTAR_HIT, 87007, activityId)
};
struct SC_YUNYING_BLESSING_ALTAR_INFO {
    int activityId = 0, shopID = 0;
    Amount refreshCost = 0;
    Columns<ItemCount> blessingItemList;
    Columns<AltarGoods> itemList;
    int hitState = 0;
    PACKET(SC_YUNYING_BLESSING_ALTAR_INFO, 87008, activityId, shopID, refreshCost, blessingItemList, itemList, hitState)
};
struct SC_YUNYING_BLESSING_ALTAR_BUY {
    int activityId = 0;
    Columns<ItemCount> awardData;
    /// The goods drawn.
    int awardID = 0;
    PACKET(SC_YUNYING_BLESSING_ALTAR_BUY, 87009, activityId, awardData, awardID)
};

// The same with a limit of renewals, and a prize for the points that the draws bring.

struct CS_YUNYING_BLESSING_ALTAR_PLUS_REFRESH {
    int activityId = 0;
    PACKET(CS_YUNYING_BLESSING_ALTAR_PLUS_REFRESH, 87010, activityId)
};
struct CS_YUNYING_BLESSING_ALTAR_PLUS_BUY {
    int activityId = 0;
    PACKET(CS_YUNYING_BLESSING_ALTAR_PLUS_BUY, 87011, activityId)
};
struct CS_YUNYING_BLESSING_ALTAR_PLUS_BUY_ALL {
    int activityId = 0;
    PACKET(CS_YUNYING_BLESSING_ALTAR_PLUS_BUY_ALL, 87012, activityId)
};
struct CS_YUNYING_BLESSING_ALTAR_PLUS_RECORD {
    int activityId = 0;
    PACKET(CS_YUNYING_BLESSING_ALTAR_PLUS_RECORD, 87013, activityId)
};
struct SC_YUNYING_BLESSING_ALTAR_PLUS_INFO {
    int activityId = 0, shopID = 0;
    /// Renewals allowed and made, and the diamonds for one.
    int refreshTimeLimit = 0, refreshTimes = 0;
    Amount refreshCost = 0;
    /// The first is what a draw costs.
    Columns<ItemCount> blessingItemList;
    Columns<AltarGoods> itemList;
    Amount score = 0, totalScore = 0;
    /// Won when the score is full.
    ItemTid targetTid;
    Amount targetNum = 0;
    int hitState = 0;
    PACKET(SC_YUNYING_BLESSING_ALTAR_PLUS_INFO, 87014, activityId, shopID, refreshTimeLimit, refreshTimes, refreshCost,
           blessingItemList, itemList, score, totalScore, targetTid, targetNum, hitState)
};
struct SC_YUNYING_BLESSING_ALTAR_PLUS_BUY {
    int activityId = 0;
    Columns<ItemCount> awardData;
    int awardID = 0;
    PACKET(SC_YUNYING_BLESSING_ALTAR_PLUS_BUY, 87015, activityId, awardData, awardID)
};
struct SC_YUNYING_BLESSING_ALTAR_PLUS_RECORD {
    int activityId = 0;
    Columns<DrawRecord> recordList;
    PACKET(SC_YUNYING_BLESSING_ALTAR_PLUS_RECORD, 87016, activityId, recordList)
};

// The dry dragon's fortune: one or ten draws, and an award for the score.

struct CS_SUCK_BLESSING {
    int activityId = 0, times = 1;
    PACKET(CS_SUCK_BLESSING, 87017, activityId, times)
};
struct CS_SUCK_BLESSING_HIT {
    int activityId = 0;
    PACKET(CS_SUCK_BLESSING_HIT, 87018, activityId)
};
struct SC_YUNYING_SUCK_BLESSING_INFO {
    int activityId = 0;
    Amount score = 0, awardScore = 0;
    ItemTid awardScoreTid;
    Columns<ItemCount> itemsList;
    /// The prizes' places in `itemsList`, in the order in which they are shown.
    std::vector<int> orderList;
    std::vector<int> maxTimesList;
    /// The first is what a draw costs.
    Columns<ItemCount> costList;
    Columns<DrawRecord> recordList;
    int hitState = 0;
    PACKET(SC_YUNYING_SUCK_BLESSING_INFO, 87019, activityId, score, awardScore, awardScoreTid, itemsList, orderList,
           maxTimesList, costList, recordList, hitState)
};
struct SC_SUCK_BLESSING {
    int activityId = 0, times = 1;
    Columns<ItemCount> awardList;
    PACKET(SC_SUCK_BLESSING, 87020, activityId, times, awardList)
};

// The magic hero's treasure.

struct MagicHeroPrize {
    int id = 0;
    ItemTid tid;
    Amount num = 0;
    /// Above 0 for a top prize.
    int quality = 0;
    FIELDS(id, tid, num, quality)
};
struct MagicHeroCost {
    DrawKind type{};
    Amount num = 0;
    FIELDS(type, num)
};

struct CS_MJZB_DRAW {
    int activityId = 0;
    DrawKind drawType{};
    PACKET(CS_MJZB_DRAW, 87021, activityId, drawType)
};
struct SC_MJZB_INFO {
    int activityId = 0;
    ItemTid costTid;
    Columns<MagicHeroPrize> itemList;
    /// How much of that item each kind of draw costs.
    Columns<MagicHeroCost> costList;
    PACKET(SC_MJZB_INFO, 87022, activityId, costTid, itemList, costList)
};
struct SC_MJZB_DRAW {
    int activityId = 0;
    /// The prizes won, in the order of the draws.
    std::vector<int> idList;
    PACKET(SC_MJZB_DRAW, 87023, activityId, idList)
};

// The beauty draw climbs the floors of a tower.

enum class BeautyDraw { Diamonds = 1, One, Five };

struct BeautyDrawShop {
    int shopId = 0;
    TextId name;
    FIELDS(shopId, name)
};
struct BeautyDrawPrize {
    int id = 0;
    ItemTid tid;
    Amount num = 0;
    bool isSpecial = false;
    int floor = 0;
    FIELDS(id, tid, num, isSpecial, floor)
};

struct CS_BEAUTY_DRAW_ONE {
    int activityId = 0;
    BeautyDraw drawType{};
    PACKET(CS_BEAUTY_DRAW_ONE, 87024, activityId, drawType)
};
struct SC_BEAUTY_DRAW_PANEL {
    int activityId = 0;
    /// Draws for diamonds, allowed and made, and their cost.
    int diamondLimitTimes = 0, diamondUsedTimes = 0;
    Amount costDiamond = 0;
    ItemTid drawCostTid;
    Amount drawCostNum = 0;
    int curTowerFloor = 0;
    Columns<BeautyDrawShop> shopList;
    Columns<BeautyDrawPrize> itemList;
    PACKET(SC_BEAUTY_DRAW_PANEL, 87025, activityId, diamondLimitTimes, diamondUsedTimes, costDiamond, drawCostTid,
           drawCostNum, curTowerFloor, shopList, itemList)
};
struct SC_BEAUTY_DRAW_ONE {
    int activityId = 0;
    /// The prizes won. The last is shown as the hit.
    std::vector<int> bingoIdList;
    BeautyDraw type{};
    int newTowerFloor = 0;
    PACKET(SC_BEAUTY_DRAW_ONE, 87026, activityId, bingoIdList, type, newTowerFloor)
};

// The draw of Taibai.

struct TaibaiPrize {
    int id = 0, type = 0;
    ItemTid tid;
    Amount num = 0;
    FIELDS(id, type, tid, num)
};
struct TaibaiAward {
    int id = 0, type = 0, sort = 0;
    ItemTid tid;
    Amount num = 0;
    FIELDS(id, type, sort, tid, num)
};

/// Asks for all awards that there are.
struct CS_CFG_TAI_BAI_DRAW {
    int activityId = 0;
    PACKET(CS_CFG_TAI_BAI_DRAW, 87027, activityId)
};
struct CS_TAI_BAI_DRAW {
    int activityId = 0, times = 1;
    PACKET(CS_TAI_BAI_DRAW, 87028, activityId, times)
};
struct CS_TAI_BAI_DRAW_REFRESH {
    int activityId = 0;
    PACKET(CS_TAI_BAI_DRAW_REFRESH, 87029, activityId)
};
struct CS_TAI_BAI_DRAW_BUY {
    int activityId = 0, count = 1;
    PACKET(CS_TAI_BAI_DRAW_BUY, 87030, activityId, count)
};
struct SC_TAI_BAI_DRAW_INFO {
    int activityId = 0;
    /// The prizes that can now be drawn.
    Columns<TaibaiPrize> showList;
    ItemTid costTid;
    /// Diamonds for one such item, and how many can be bought, in all and still.
    Amount buyCost = 0;
    int buyMax = 0, remaindBuy = 0;
    /// Renewals of the prizes that are left and allowed.
    int remaindTimes = 0, limitTimes = 0;
    PACKET(SC_TAI_BAI_DRAW_INFO, 87031, activityId, showList, costTid, buyCost, buyMax, remaindBuy, remaindTimes,
           limitTimes)
};
struct SC_CFG_TAI_BAI_DRAW_BACK {
    int activityId = 0;
    Columns<TaibaiAward> awardList;
    PACKET(SC_CFG_TAI_BAI_DRAW_BACK, 87032, activityId, awardList)
};
struct SC_TAI_BAI_DRAW_BACK {
    int activityId = 0;
    /// The prizes hit.
    std::vector<int> ids;
    Columns<ItemCount> awardList;
    PACKET(SC_TAI_BAI_DRAW_BACK, 87033, activityId, ids, awardList)
};
struct SC_TAI_BAI_DRAW_REFRESH_BACK {
    int activityId = 0;
    /// 1 for success.
    int result = 0;
    PACKET(SC_TAI_BAI_DRAW_REFRESH_BACK, 87034, activityId, result)
};
struct SC_TAI_BAI_DRAW_BUY_BACK {
    int activityId = 0, result = 0;
    PACKET(SC_TAI_BAI_DRAW_BUY_BACK, 87035, activityId, result)
};

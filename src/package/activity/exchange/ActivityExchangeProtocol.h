#pragma once

#include "package/activity/exchange/ExchangeRecords.h"

// The variety store and the exchange store. The latter exchanges by `CS_EXCHANGE`.

struct SC_VARIETY_STORE_INFO {
    int activityId = 0;
    std::vector<VarietyStoreVo> voList;
    PACKET(SC_VARIETY_STORE_INFO, 83001, activityId, voList)
};
/// Only the rows that have changed.
struct SC_VARIETY_STORE_INFO_UPDATE {
    int activityId = 0;
    std::vector<VarietyStoreVo> voList;
    PACKET(SC_VARIETY_STORE_INFO_UPDATE, 83002, activityId, voList)
};
struct CS_VARIETY_STORE_EXCHANGE {
    int activityId = 0, rowId = 0, count = 0;
    PACKET(CS_VARIETY_STORE_EXCHANGE, 83003, activityId, rowId, count)
};

struct SC_YUNYING_EXCHANGE_INFO {
    int activityId = 0;
    std::vector<ActivityExchangeVo> voList;
    PACKET(SC_YUNYING_EXCHANGE_INFO, 83004, activityId, voList)
};
struct CS_YUNYING_EXCHANGE_REMIND {
    int activityId = 0, exchangeId = 0;
    /// 0 to be reminded, 1 not to be.
    int remindState = 0;
    PACKET(CS_YUNYING_EXCHANGE_REMIND, 83005, activityId, exchangeId, remindState)
};

// The time-limited exchange, whose goods are in a shop.

struct SC_TIME_LIMIT_EXCHANGE_PANEL {
    std::vector<ItemTid> awardList;
    /// The ticket that the goods cost.
    ItemTid changeItemID;
    /// 0 until the player has seen the page.
    int hitState = 0;
    PACKET(SC_TIME_LIMIT_EXCHANGE_PANEL, 83006, awardList, changeItemID, hitState)
};
struct CS_LIMIT_EXCHANGE_HIT {
    int activityId = 0;
    PACKET(CS_LIMIT_EXCHANGE_HIT, 83007, activityId)
};

// Collecting by boat.

struct SC_YUNYING_BOAT_COLLECT_INFO {
    int activityId = 0;
    /// The total so far, of that item.
    Amount historyCollectNum = 0;
    ItemTid tid;
    Columns<BoatCollectBox> boxList;
    Columns<BoatCollectExchange> exchangeList;
    /// How many of the entries that follow belong to each exchange; they lie one after the other.
    std::vector<int> needItemNum;
    Columns<ItemCount> needList;
    std::vector<int> awardItemNum;
    Columns<ItemCount> awardList;
    PACKET(SC_YUNYING_BOAT_COLLECT_INFO, 83008, activityId, historyCollectNum, tid, boxList, exchangeList, needItemNum,
           needList, awardItemNum, awardList)
};
/// Claims a box, or asks what is in it.
struct CS_YUNYING_BOAT_COLLECT_BOX_GAIN {
    int activityId = 0, boxId = 0;
    bool isClaim = false;
    PACKET(CS_YUNYING_BOAT_COLLECT_BOX_GAIN, 83009, activityId, boxId, isClaim)
};
struct SC_YUNYING_BOAT_COLLECT_BOX_GAIN {
    int activityId = 0, boxId = 0;
    bool isClaim = false;
    Columns<ItemCount> awardList;
    PACKET(SC_YUNYING_BOAT_COLLECT_BOX_GAIN, 83010, activityId, boxId, isClaim, awardList)
};
struct CS_YUNYING_BOAT_COLLECT_EXCHANGE {
    int activityId = 0, exchangeId = 0, count = 0;
    PACKET(CS_YUNYING_BOAT_COLLECT_EXCHANGE, 83011, activityId, exchangeId, count)
};
struct SC_YUNYING_BOAT_COLLECT_EXCHANGE {
    int activityId = 0, exchangeId = 0;
    /// How often it was made.
    int num = 0;
    ItemTid awardTid;
    Amount awardNum = 0;
    PACKET(SC_YUNYING_BOAT_COLLECT_EXCHANGE, 83012, activityId, exchangeId, num, awardTid, awardNum)
};
struct CS_YUNYING_BOAT_COLLECT_EXCHANGE_REMIND {
    int activityId = 0, exchangeId = 0;
    /// 1 to be reminded, 0 not to be: the reverse of the exchange store.
    int remindState = 0;
    PACKET(CS_YUNYING_BOAT_COLLECT_EXCHANGE_REMIND, 83013, activityId, exchangeId, remindState)
};

// Tasks that bring ingredients, and the recipes for them.

struct SC_YUNYING_TASK_AND_EXCHANGE_INFO {
    int activityId = 0;
    /// Rows of the exchange table.
    std::vector<int> exchangeIdList;
    /// The ingredients.
    std::vector<ItemTid> exchangeTidList;
    /// The award of a task can be claimed.
    bool hasTaskRed = false;
    PACKET(SC_YUNYING_TASK_AND_EXCHANGE_INFO, 83014, activityId, exchangeIdList, exchangeTidList, hasTaskRed)
};
struct CS_YUNYING_TASK_AND_EXCHANGE_TASK_INFO {
    int activityId = 0;
    PACKET(CS_YUNYING_TASK_AND_EXCHANGE_TASK_INFO, 83015, activityId)
};
struct SC_YUNYING_TASK_AND_EXCHANGE_TASK_INFO {
    int activityId = 0;
    ActivityTasks taskList;
    PACKET(SC_YUNYING_TASK_AND_EXCHANGE_TASK_INFO, 83016, activityId, taskList)
};

// The group buy.

struct SC_YUNYING_GROUP_BUY_INFO {
    int activityId = 0;
    std::vector<GroupBuyGift> giftList;
    /// The boxes for what the whole server has bought.
    std::vector<ActivityTargetAwardInfoVo> wholeList;
    Amount total = 0;
    /// What the player can spend in its exchange shop.
    Amount curScore = 0;
    PACKET(SC_YUNYING_GROUP_BUY_INFO, 83017, activityId, giftList, wholeList, total, curScore)
};
struct CS_YUNYING_GROUP_BUY_GET {
    int activityId = 0;
    /// 0 for a box of the whole server.
    int giftId = 0;
    int boxIndex = 0;
    PACKET(CS_YUNYING_GROUP_BUY_GET, 83018, activityId, giftId, boxIndex)
};
struct SC_YUNYING_GROUP_BUY_EXCHANGE_INFO {
    int activityId = 0;
    Columns<GroupBuyExchange> exchangeList;
    PACKET(SC_YUNYING_GROUP_BUY_EXCHANGE_INFO, 83019, activityId, exchangeList)
};
struct CS_YUNYING_GROUP_BUY_EXCHANGE {
    int activityId = 0, exchangeId = 0, count = 0;
    PACKET(CS_YUNYING_GROUP_BUY_EXCHANGE, 83020, activityId, exchangeId, count)
};

// The shops of an activity that sells through the shop feature; two packets say the same.

struct SC_SEND_YUNYING_SHOP_INFO {
    int activityId = 0;
    std::vector<int> shopIds;
    /// 0 until the player has seen the page.
    int hitState = 0;
    PACKET(SC_SEND_YUNYING_SHOP_INFO, 83021, activityId, shopIds, hitState)
};
struct SC_SEND_TAOTIE_TREASURE_INFO {
    int activityId = 0;
    std::vector<int> shopIds;
    int hitState = 0;
    PACKET(SC_SEND_TAOTIE_TREASURE_INFO, 83022, activityId, shopIds, hitState)
};

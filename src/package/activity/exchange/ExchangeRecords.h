#pragma once

#include "package/activity/ActivityRecords.h"

// What the exchange pages list.

/// A row of the variety store.
struct VarietyStoreVo {
    int id = 0;
    TextId name;
    /// What each exchange takes and gives.
    ItemCounts cost, get;
    int remain_num = 0;
    FIELDS(id, name, cost, get, remain_num)
};

/// A row of the exchange store.
struct ActivityExchangeVo {
    int id = 0, vip_limit = 0;
    /// 0 while the player wants to be reminded of it.
    int remind_state = 0;
    ItemCounts need_list, target_list;
    int max_time = 0, time = 0;
    /// Around the VIP limit.
    TextId name;
    FIELDS(id, vip_limit, remind_state, need_list, target_list, max_time, time, name)

    bool getIsRemind() const { return remind_state == 0; }
    int getRemainTime() const { return max_time - time; }
};

/// A gift whose boxes open as more and more players buy it.
struct GroupBuyGift {
    int id = 0;
    /// In money.
    double price = 0;
    /// In server time.
    std::int64_t end_time = 0;
    int bought = 0, limit = 0;
    /// How often all players have bought it, which opens its boxes.
    Amount count = 0;
    int pay_id = 0;
    ServerItems award_list;
    std::vector<ActivityTargetAwardInfoVo> gb_list;
    FIELDS(id, price, end_time, bought, limit, count, pay_id, award_list, gb_list)
};

/// What the player gets for the score of the group buy.
struct GroupBuyExchange {
    int id = 0;
    ItemTid tid;
    Amount num = 0;
    int exchanged = 0, limit = 0;
    Amount cost = 0;
    FIELDS(id, tid, num, exchanged, limit, cost)
};

/// A box for collecting; its target is the total that opens it.
struct BoatCollectBox {
    int id = 0;
    ITEM_AWARD_STATE state{};
    Amount target = 0;
    FIELDS(id, state, target)
};

/// An exchange for what was collected, without its items, which follow in lists of their own.
struct BoatCollectExchange {
    int id = 0, limit = 0;
    /// 1 while the player wants to be reminded of it.
    int state = 0;
    int max_time = 0, time = 0;
    TextId name;
    FIELDS(id, limit, state, max_time, time, name)
};

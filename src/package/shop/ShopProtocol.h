#pragma once

#include "package/shop/model/ShopDefine.h"
#include "package/shop/model/vo/ShopItemVo.h"

// A `result` of 1 is success; times are server times.

struct CS_SHOP_INFO {
    SHOP_TYPE shopId{};
    PACKET(CS_SHOP_INFO, 27001, shopId)
};

struct CS_SHOP_REFRESH {
    SHOP_TYPE shopId{};
    PACKET(CS_SHOP_REFRESH, 27002, shopId)
};

struct CS_SHOP_BUY {
    SHOP_TYPE shopId{};
    int goodsId = 0;
    Amount count = 0;
    PACKET(CS_SHOP_BUY, 27003, shopId, goodsId, count)
};

struct CS_RESETTING {
    SHOP_TYPE shopId{};
    PACKET(CS_RESETTING, 27004, shopId)
};

struct CS_EXCHANGE {
    int exchangeId = 0;
    Amount count = 0;
    PACKET(CS_EXCHANGE, 27005, exchangeId, count)
};

struct SC_SHOP_INFO {
    SHOP_TYPE id{};
    /// Free refreshes left, and the time of the next one.
    int free_count = 0;
    std::int64_t left_time = 0;
    int free_refresh_limit = 0;
    /// Paid refreshes used.
    int refresh_count = 0, refresh_count_limit = 0;
    Amount refresh_price = 0;
    /// 0 for a shop that stays.
    std::int64_t endTime = 0;
    ShopItemVos list;
    /// A refresh is paid in this currency, or else in that item; with neither there is none.
    MoneyType refresh_pay{};
    ItemTid refresh_item;
    PACKET(SC_SHOP_INFO, 27006, id, free_count, left_time, free_refresh_limit, refresh_count, refresh_count_limit,
           refresh_price, endTime, list, refresh_pay, refresh_item)
};

struct SC_SHOP_BUY {
    SHOP_TYPE id{};
    int result = 0;
    ItemTid tid;
    Amount count = 0;
    /// The goods that have changed.
    ShopItemVos list;
    PACKET(SC_SHOP_BUY, 27007, id, result, tid, count, list)
};

struct SC_UPDATE_SHOP {
    std::vector<SHOP_TYPE> shopIds;
    PACKET(SC_UPDATE_SHOP, 27008, shopIds)
};

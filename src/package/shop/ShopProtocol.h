#pragma once

#include "package/shop/model/ShopDefine.h"
#include "package/shop/model/vo/ElfVo.h"
#include "package/shop/model/vo/ShopItemVo.h"

// A `result` of 1 is success; times are server times.

// Shops.

struct CS_SHOP_INFO {
    SHOP_TYPE shopId{};
    PACKET(CS_SHOP_INFO, 28101, shopId)
};

struct CS_SHOP_REFRESH {
    SHOP_TYPE shopId{};
    PACKET(CS_SHOP_REFRESH, 28102, shopId)
};

struct CS_SHOP_BUY {
    SHOP_TYPE shopId{};
    int goodsId = 0;
    Amount count = 0;
    PACKET(CS_SHOP_BUY, 28103, shopId, goodsId, count)
};

struct CS_RESETTING {
    SHOP_TYPE shopId{};
    PACKET(CS_RESETTING, 28104, shopId)
};

struct CS_EXCHANGE {
    int exchangeId = 0;
    Amount count = 0;
    PACKET(CS_EXCHANGE, 28105, exchangeId, count)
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
    PACKET(SC_SHOP_INFO, 28106, id, free_count, left_time, free_refresh_limit, refresh_count, refresh_count_limit,
           refresh_price, endTime, list, refresh_pay, refresh_item)
};

struct SC_SHOP_BUY {
    SHOP_TYPE id{};
    int result = 0;
    ItemTid tid;
    Amount count = 0;
    /// The goods that have changed.
    ShopItemVos list;
    PACKET(SC_SHOP_BUY, 28107, id, result, tid, count, list)
};

struct SC_UPDATE_SHOP {
    std::vector<SHOP_TYPE> shopIds;
    PACKET(SC_UPDATE_SHOP, 28108, shopIds)
};

// The elf shop.

struct CS_ELF_BUY {
    int goodsId = 0;
    PACKET(CS_ELF_BUY, 28121, goodsId)
};

struct CS_ELF_REFRESH {
    PACKET(CS_ELF_REFRESH, 28122)
};

struct SC_ELF_SHOP_PANEL {
    /// As in `SC_UPDATE_ELF_INFO`.
    int freeCount = 0;
    std::int64_t leftTime = 0;
    int refreshCount = 0, freeMax = 0;
    std::vector<ElfVo> list;
    PACKET(SC_ELF_SHOP_PANEL, 28123, freeCount, leftTime, refreshCount, freeMax, list)
};

struct SC_ELF_BUY {
    int goodsId = 0, result = 0;
    PACKET(SC_ELF_BUY, 28124, goodsId, result)
};

struct SC_ELF_REFRESH {
    std::vector<ElfVo> list;
    PACKET(SC_ELF_REFRESH, 28125, list)
};

struct SC_UPDATE_ELF_INFO {
    /// Free refreshes left, and the time of the next one; 0 when none is to come.
    int freeCount = 0;
    std::int64_t leftTime = 0;
    /// Paid refreshes used, and the most free ones that can be held.
    int refreshCount = 0, freeMax = 0;
    PACKET(SC_UPDATE_ELF_INFO, 28126, freeCount, leftTime, refreshCount, freeMax)
};

// The lucky treasure: draws from a ring of awards, which raise a luck value.

/// An award for reaching so much luck.
struct ServerLuckAward {
    int luck_value = 0;
    ItemTid tid;
    Amount num = 0;
    /// 0 until it is claimed.
    int state = 0;
    FIELDS(luck_value, tid, num, state)
};

struct ServerRingAward {
    /// Its order in the ring.
    int id = 0;
    ItemTid tid;
    Amount num = 0;
    /// 0 until it is drawn.
    int state = 0;
    FIELDS(id, tid, num, state)
};

struct ServerLuckyWin {
    std::string player_name, item_name;
    FIELDS(player_name, item_name)
};

struct LuckyTreasureVo {
    LuckyTreasure type{};
    int luck = 0;
    std::vector<ServerLuckAward> luck_list;
    std::vector<ServerRingAward> treasure_list;
    /// Of the next free refresh; 0 when one is waiting.
    std::int64_t free_time = 0;
    std::vector<ServerLuckyWin> record_list;
    FIELDS(type, luck, luck_list, treasure_list, free_time, record_list)
};

struct CS_EXTRACT_TREASURE {
    LuckyTreasure type{};
    LuckyDraw drawMode{};
    PACKET(CS_EXTRACT_TREASURE, 28141, type, drawMode)
};

struct CS_REFRESH_TREASURE {
    LuckyTreasure type{};
    PACKET(CS_REFRESH_TREASURE, 28142, type)
};

struct CS_GET_LUCK_AWARD {
    LuckyTreasure type{};
    int luckValue = 0;
    PACKET(CS_GET_LUCK_AWARD, 28143, type, luckValue)
};

struct SC_SEND_TREASURE_INFO {
    std::vector<LuckyTreasureVo> list;
    PACKET(SC_SEND_TREASURE_INFO, 28144, list)
};

struct SC_EXTRACT_TREASURE {
    int result = 0;
    LuckyTreasure type{};
    LuckyDraw drawMode{};
    /// The place in the ring that was hit, from 1.
    int index = 0;
    int luck = 0;
    ItemCounts item_list;
    std::vector<ServerRingAward> treasure_list;
    PACKET(SC_EXTRACT_TREASURE, 28145, result, type, drawMode, index, luck, item_list, treasure_list)
};

struct SC_REFRESH_TREASURE {
    LuckyTreasure type{};
    std::int64_t free_time = 0;
    std::vector<ServerRingAward> treasure_list;
    PACKET(SC_REFRESH_TREASURE, 28146, type, free_time, treasure_list)
};

struct SC_UPDATE_FREE_TIME {
    LuckyTreasure type{};
    std::int64_t free_time = 0;
    PACKET(SC_UPDATE_FREE_TIME, 28147, type, free_time)
};

struct SC_UPDATE_RECORD_INFO {
    LuckyTreasure type{};
    std::vector<ServerLuckyWin> record_list;
    PACKET(SC_UPDATE_RECORD_INFO, 28148, type, record_list)
};

struct SC_GET_LUCK_AWARD {
    LuckyTreasure type{};
    int luck = 0;
    std::vector<ServerLuckAward> luck_list;
    PACKET(SC_GET_LUCK_AWARD, 28149, type, luck, luck_list)
};

#pragma once

#include "package/common/GameTypes.h"

// Draws from a ring of awards, which raise a luck value. A `result` of 1 is success; times are server times.

/// The two wheels, and how often one turn draws.
enum class LuckyTreasure { Ordinary = 1, Advanced };
enum class LuckyDraw { One = 1, Many };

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
    PACKET(CS_EXTRACT_TREASURE, 108001, type, drawMode)
};

struct CS_REFRESH_TREASURE {
    LuckyTreasure type{};
    PACKET(CS_REFRESH_TREASURE, 108002, type)
};

struct CS_GET_LUCK_AWARD {
    LuckyTreasure type{};
    int luckValue = 0;
    PACKET(CS_GET_LUCK_AWARD, 108003, type, luckValue)
};

struct SC_SEND_TREASURE_INFO {
    std::vector<LuckyTreasureVo> list;
    PACKET(SC_SEND_TREASURE_INFO, 108004, list)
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
    PACKET(SC_EXTRACT_TREASURE, 108005, result, type, drawMode, index, luck, item_list, treasure_list)
};

struct SC_REFRESH_TREASURE {
    LuckyTreasure type{};
    std::int64_t free_time = 0;
    std::vector<ServerRingAward> treasure_list;
    PACKET(SC_REFRESH_TREASURE, 108006, type, free_time, treasure_list)
};

struct SC_UPDATE_FREE_TIME {
    LuckyTreasure type{};
    std::int64_t free_time = 0;
    PACKET(SC_UPDATE_FREE_TIME, 108007, type, free_time)
};

struct SC_UPDATE_RECORD_INFO {
    LuckyTreasure type{};
    std::vector<ServerLuckyWin> record_list;
    PACKET(SC_UPDATE_RECORD_INFO, 108008, type, record_list)
};

struct SC_GET_LUCK_AWARD {
    LuckyTreasure type{};
    int luck = 0;
    std::vector<ServerLuckAward> luck_list;
    PACKET(SC_GET_LUCK_AWARD, 108009, type, luck, luck_list)
};

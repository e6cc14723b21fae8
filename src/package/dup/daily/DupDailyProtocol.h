#pragma once

#include "package/common/GameTypes.h"
#include "package/dup/daily/model/DailyDupDefine.h"

/// One kind of daily dungeon today.
struct ServerDailyDup {
    DailyDupType type{};
    /// The tries used.
    int free_times = 0, buy_times = 0;
    /// The levels ever cleared.
    std::vector<int> pass_list;
    FIELDS(type, free_times, buy_times, pass_list)
};

struct SC_DAILY_DUP_PANEL {
    std::vector<ServerDailyDup> list;
    PACKET(SC_DAILY_DUP_PANEL, 78001, list)
};
/// Only the kinds that changed.
struct SC_DAILY_DUP_UPDATE {
    std::vector<ServerDailyDup> list;
    PACKET(SC_DAILY_DUP_UPDATE, 78002, list)
};
struct CS_DAILY_DUP_SWEEP_PREVIEW {
    DailyDupType type{};
    PACKET(CS_DAILY_DUP_SWEEP_PREVIEW, 78003, type)
};
struct SC_DAILY_DUP_SWEEP_PREVIEW {
    /// 1 when the player can pay.
    int result = 0;
    DailyDupType type{};
    int freeTimes = 0, buyTimes = 0;
    Amount cost = 0;
    PACKET(SC_DAILY_DUP_SWEEP_PREVIEW, 78004, result, type, freeTimes, buyTimes, cost)
};
struct CS_DAILY_DUP_SWEEP_ALL {
    DailyDupType type{};
    PACKET(CS_DAILY_DUP_SWEEP_ALL, 78005, type)
};

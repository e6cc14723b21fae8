#pragma once

#include "package/props/ItemRecords.h"

struct SC_ONLINE_REWARDS_GET_TIME {
    /// From when the next award can be claimed, in server time.
    std::int64_t time = 0;
    PACKET(SC_ONLINE_REWARDS_GET_TIME, 96001, time)
};
/// All awards, or those that have changed.
struct SC_ONLINE_REWARDS_STATE {
    std::vector<ServerAwardState> list;
    PACKET(SC_ONLINE_REWARDS_STATE, 96002, list)
};
struct CS_ONLINE_REWARDS_GET_AWARD {
    int index = 0;
    PACKET(CS_ONLINE_REWARDS_GET_AWARD, 96003, index)
};

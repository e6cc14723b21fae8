#pragma once

#include "core/utils/ServerClock.h"
#include "package/common/GameTypes.h"
#include "package/eletemple/model/EleTempleDefine.h"

struct ServerEleTemple {
    /// An element, from 1 to 5.
    int type = 0;
    int boss_id = 0;
    /// When it closes; 0 while it is closed.
    Timestamp end_time = 0;
    FIELDS(type, boss_id, end_time)
};
/// The temples, each with nothing passed yet.
struct SC_ELEMENT_DUP_START_INFO {
    std::vector<ServerEleTemple> types;
    PACKET(SC_ELEMENT_DUP_START_INFO, 47001, types)
};

/// Today's tries, which all temples share.
struct SC_ELEMENT_DUP_TIMES_INFO {
    /// Tries left, and those that can still be bought.
    int count = 0, buyCount = 0;
    /// Diamonds for the next.
    Amount price = 0;
    /// 1 for a player with the privilege, which has more of both.
    int vipFlag = 0;
    PACKET(SC_ELEMENT_DUP_TIMES_INFO, 47002, count, buyCount, price, vipFlag)
};

struct CS_ELEMENT_DUP_INFO {
    int type = 0;
    PACKET(CS_ELEMENT_DUP_INFO, 47003, type)
};
struct SC_ELEMENT_DUP_INFO {
    int type = 0;
    std::vector<int> passedIds;
    /// 1 when all tries can be used at once.
    int oneKey = 0;
    PACKET(SC_ELEMENT_DUP_INFO, 47004, type, passedIds, oneKey)
};

struct CS_ELEMENT_DUP_BUY_TIMES {
    EleTryUse use{};
    /// The stage that the try is for, if any.
    int dupId = 0;
    PACKET(CS_ELEMENT_DUP_BUY_TIMES, 47005, use, dupId)
};
/// Uses up the tries: for stages not yet passed, and then for sweeps.
struct CS_ELEMENT_DUP_ONE_KEY {
    int type = 0;
    PACKET(CS_ELEMENT_DUP_ONE_KEY, 47006, type)
};

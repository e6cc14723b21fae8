/*
 * Defines two pairs of packets, one for timed gifts and one for permanent ones. An INFO packet
 * replaces the whole stored list; an UPDATE packet adds, changes and removes single gifts.
 */
#pragma once

#include "package/activity/timegift/TimeGiftRecords.h"

// Sent at the entry, and then with each change; nobody asks for them.

struct SC_TIME_LIMIT_GIFT_INFO {
    std::vector<ActivityGiftInfoVo> list;
    PACKET(SC_TIME_LIMIT_GIFT_INFO, 93001, list)
};
struct SC_UPDATE_TIME_LIMIT_GIFT {
    std::vector<ActivityGiftInfoVo> added;
    // Carries no awards or pictures, so it can only alter a gift already known.
    std::vector<TimeGiftChange> changed;
    std::vector<int> removed;
    PACKET(SC_UPDATE_TIME_LIMIT_GIFT, 93002, added, changed, removed)
};
struct SC_FOREVER_GIFT_INFO {
    std::vector<ActivityGiftInfoVo> list;
    PACKET(SC_FOREVER_GIFT_INFO, 93003, list)
};
struct SC_UPDATE_FOREVER_GIFT {
    std::vector<ActivityGiftInfoVo> added;
    std::vector<TimeGiftChange> changed;
    std::vector<int> removed;
    PACKET(SC_UPDATE_FOREVER_GIFT, 93004, added, changed, removed)
};

/*
 * Defines the messages for packs with chosen items, and one that buys an activity's pack.
 */
#pragma once

#include "package/activity/gift/OptionalGiftRecords.h"

struct CS_GET_PRIVATE_BUY_GIFT_INFO {
    int activityId = 0;
    PACKET(CS_GET_PRIVATE_BUY_GIFT_INFO, 102101, activityId)
};
struct SC_GET_PRIVATE_BUY_GIFT_INFO {
    int activityId = 0;
    // In the order of the server; ActivityGiftController sorts a copy before the pages see it.
    std::vector<OptionalGift> infoList;
    PACKET(SC_GET_PRIVATE_BUY_GIFT_INFO, 102102, activityId, infoList)
};
// Takes a free pack, with the player's choice for its slots.
struct CS_GET_PRIVATE_BUY_FREE_AWARD {
    int activityId = 0;
    int giftId = 0;
    /// Slots and templates.
    std::vector<TypeValue> choices;
    PACKET(CS_GET_PRIVATE_BUY_FREE_AWARD, 102103, activityId, giftId, choices)
};

/// Buys the activity's pack for diamonds.
struct CS_GOLD_SUPER_GIFT_BUY {
    int activityId = 0;
    PACKET(CS_GOLD_SUPER_GIFT_BUY, 102104, activityId)
};

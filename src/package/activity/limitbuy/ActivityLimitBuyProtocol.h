#pragma once

#include "package/activity/ActivityRecords.h"

/// The goals that lead to a hero.
struct SC_LIMIT_BUY_INFO {
    ActivityGoals list;
    /// Of the hero.
    ITEM_AWARD_STATE state{};
    PACKET(SC_LIMIT_BUY_INFO, 100001, list, state)
};
struct CS_LIMIT_BUY_AWARD {
    PACKET(CS_LIMIT_BUY_AWARD, 100002)
};
/// The hero has joined, and is in the roster already.
struct SC_LIMIT_BUY_AWARD {
    HeroId heroId;
    PACKET(SC_LIMIT_BUY_AWARD, 100003, heroId)
};

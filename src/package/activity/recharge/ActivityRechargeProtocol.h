#pragma once

#include "package/props/ItemRecords.h"

/// What a player gets for recharging so much within the day.
struct DailyPayReward {
    int id = 0;
    /// Needed, and still to go. Both are in diamonds, ten for each unit of money.
    Amount total_pay = 0, remain_pay = 0;
    ServerItems award;
    ITEM_AWARD_STATE state{};
    FIELDS(id, total_pay, remain_pay, award, state)
};

struct CS_DAILY_PAY_INFO {
    PACKET(CS_DAILY_PAY_INFO, 92001)
};
/// The lower reward first, then the higher one.
struct SC_DAILY_PAY_INFO {
    std::vector<DailyPayReward> list;
    PACKET(SC_DAILY_PAY_INFO, 92002, list)
};
struct CS_DAILY_PAY_GET_AWARD {
    int id = 0;
    PACKET(CS_DAILY_PAY_GET_AWARD, 92003, id)
};
struct SC_DAILY_PAY_AWARD_STATE {
    ITEM_AWARD_STATE awardState{};
    /// 0 until the player has looked at today's rewards.
    int hitState = 0;
    PACKET(SC_DAILY_PAY_AWARD_STATE, 92004, awardState, hitState)
};

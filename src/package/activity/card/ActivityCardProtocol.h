#pragma once

#include "package/props/ItemRecords.h"

enum class MonthCardState { Inactive, Claimable, Claimed };

/// The month card. It does not say of which activity.
struct SC_MONTH_CARD_INFO {
    /// The diamonds of each day, and the number of days.
    Amount award_num = 0;
    int award_day = 0;
    /// What the player has topped up of what it takes; later, the day that the card is at.
    Amount cur_progress = 0, max_progress = 0;
    MonthCardState state{};
    /// Between which it pays.
    std::int64_t start_time = 0, end_time = 0;
    PACKET(SC_MONTH_CARD_INFO, 98001, award_num, award_day, cur_progress, max_progress, state, start_time, end_time)
};

/// A pack that is sold as a card.
struct SC_LIMIT_WEEK_CARD_INFO {
    int activityId = 0;
    ServerItems awardList;
    /// As shown.
    double oldPrice = 0, price = 0;
    int boughtTimes = 0, limitTimes = 0;
    /// What comes on top.
    ItemTid giveTid;
    Amount giveNum = 0;
    int payId = 0;
    PACKET(SC_LIMIT_WEEK_CARD_INFO, 98002, activityId, awardList, oldPrice, price, boughtTimes, limitTimes, giveTid,
           giveNum, payId)
};

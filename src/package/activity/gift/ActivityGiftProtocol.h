#pragma once

#include "package/props/ItemRecords.h"

/// A pack that is sold for money.
struct ActivityGiftPack {
    int pay_id = 0;
    ServerItems list;
    /// As shown, in whole money.
    double old_price = 0, price = 0;
    int bought_count = 0, limit_count = 0;
    /// What the gift shelf calls it.
    std::string view_params;
    FIELDS(pay_id, list, old_price, price, bought_count, limit_count, view_params)
};

struct SC_YUNYING_SUPER_GIFT_INFO {
    int activityId = 0;
    std::vector<ActivityGiftPack> dataList;
    PACKET(SC_YUNYING_SUPER_GIFT_INFO, 102001, activityId, dataList)
};

/// What comes with a skin whose pieces are still to be cleared.
struct SC_YUNYING_MMYJ_PAY_PANEL {
    int activityId = 0;
    /// As shown.
    double price = 0;
    std::int64_t time = 0;
    int payId = 0;
    Columns<ItemCount> awardList;
    /// 0 once it cannot be bought.
    int buyTime = 0;
    PACKET(SC_YUNYING_MMYJ_PAY_PANEL, 102040, activityId, price, time, payId, awardList, buyTime)
};

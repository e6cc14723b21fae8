#pragma once

#include "package/supergift/model/vo/SuperGiftVo.h"

struct CS_SUPER_GIFT_INFO {
    PACKET(CS_SUPER_GIFT_INFO, 53001)
};

struct CS_SUPER_GIFT_BUY {
    int giftId = 0;
    /// What the player has agreed to pay, in diamonds.
    Amount price = 0;
    PACKET(CS_SUPER_GIFT_BUY, 53002, giftId, price)
};

struct SC_SUPER_GIFT_INFO {
    std::int64_t endTime = 0;
    std::vector<SuperGiftVo> list;
    PACKET(SC_SUPER_GIFT_INFO, 53003, endTime, list)
};

struct SC_SUPER_GIFT_BUY {
    /// Those that have changed.
    std::vector<SuperGiftVo> list;
    /// 1 is success.
    int result = 0;
    PACKET(SC_SUPER_GIFT_BUY, 53004, list, result)
};

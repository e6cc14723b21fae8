#pragma once

/// The quick fights that the player has left.
struct OnHookVipVo {
    /// 1 while the privilege is active.
    int fastFightVip = 0;
    int freeTimes = 0, remainBuyTimes = 0, totalBuyTimes = 0;

    bool isActivedFastFightVip() const { return fastFightVip == 1; }
    /// Counted from 1.
    int getNextPurchase() const { return totalBuyTimes - remainBuyTimes + 1; }
};

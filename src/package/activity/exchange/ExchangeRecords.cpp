/*
 * Works out whether and how often a row can be exchanged, from its limits and the items held.
 */
#include "package/activity/exchange/ExchangeRecords.h"

#include "package/activity/exchange/ExchangeTables.h"

// Depends on the cost alone; remain_num plays no part.
Amount VarietyStoreVo::getCanExchangeNum(const HeldCount& held) const {
    return ExchangeRules::getMaxCount(cost, held);
}

// The order decides which reason the player sees: with the VIP level too low and items lacking,
// only the level is reported.
ExchangeCheck ActivityExchangeVo::check(int vipLevel, const HeldCount& held) const {
    if (vipLevel < vip_limit) return ExchangeCheck::VipTooLow;
    if (getRemainTime() <= 0) return ExchangeCheck::UsedUp;
    return isCostHeld(need_list, held) ? ExchangeCheck::Possible : ExchangeCheck::ItemsLacking;
}

Amount ActivityExchangeVo::getExchangeNum(int vipLevel, const HeldCount& held) const {
    if (vipLevel < vip_limit || getRemainTime() <= 0) return 0;
    const Amount remaining = getRemainTime();
    // Without a cost only the remaining times limit the result. With max_time 5, time 3 and items
    // for 4, it is 2.
    return need_list.empty() ? remaining : std::min(remaining, ExchangeRules::getMaxCount(need_list, held));
}

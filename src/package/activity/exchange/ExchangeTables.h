#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/Amounts.h"

/// A recipe of the exchange activities. Its limits are enforced by the server.
struct ExchangeCfg {
    ItemCounts need_item, target_item;
    int exchange_type = 0;
    int activity = 0;
    int times = 0, times_type = 0;
    int vip_lv = 0;
    TextId des;
    FIELDS(need_item, target_item, exchange_type, activity, times, times_type, vip_lv, des)
};
TABLE(getExchangeConfig, "exchange_config", ExchangeCfg)

namespace ExchangeRules {

/// The one result that screens show.
ItemCount getProduct(const ExchangeCfg& exchange);
/// How often what is held pays for it; 0 for one without a cost.
Amount getMaxCount(const ItemCounts& cost, const HeldCount& held);

}  // namespace ExchangeRules

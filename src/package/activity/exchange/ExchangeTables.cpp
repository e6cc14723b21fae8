/*
 * Picks the one result a recipe displays and works out how many times a cost can be paid.
 */
#include "package/activity/exchange/ExchangeTables.h"

#include "base/Error.h"

ItemCount ExchangeRules::getProduct(const ExchangeCfg& exchange) {
    return at(exchange.target_item, std::ssize(exchange.target_item) - 1);
}

Amount ExchangeRules::getMaxCount(const ItemCounts& cost, const HeldCount& held) {
    std::optional<Amount> most;
    for (const ItemCount& need : cost) {
        if (need.num <= 0) continue;
        // Whole division rounds down: 7 held at 3 each allow 2.
        const Amount allowed = held(need.tid) / need.num;
        most = std::min(allowed, most.value_or(allowed));
    }
    return most.value_or(0);
}

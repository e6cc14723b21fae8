#pragma once

#include "core/config/ConfigTable.h"

/// An event on a city of the national war.
struct EventWarCfg {
    enum class Type { Item = 1, Shop = 2 };

    Type type = Type::Item;
    /// The item template with its seconds and count, or the shop id.
    std::vector<int> value;
    TextId profit;
    int duration = 0, random_time = 0;
    FIELDS(type, value, profit, duration, random_time)

    std::optional<int> getItemTid() const { return firstValueIf(Type::Item); }
    std::optional<int> getShopId() const { return firstValueIf(Type::Shop); }

private:
    std::optional<int> firstValueIf(Type wanted) const {
        return type == wanted && !value.empty() ? std::optional(value.front()) : std::nullopt;
    }
};
TABLE(getEventWarConfig, "event_war_config", EventWarCfg)

/// A season, by its number.
struct NationalWarCfg {
    TextId name1;
    FIELDS(name1)
};
TABLE(getNationalWarConfig, "national_war_config", NationalWarCfg)

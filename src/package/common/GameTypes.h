#pragma once

#include "base/Fields.h"
#include "base/Ref.h"

// The vocabulary that nearly every feature shares.

class HeroVo;
class ItemVo;

using PlayerId = Id<"player">;
using GuildId = Id<"guild">;
using BattleId = Id<"battle">;
/// One owned hero; its kind is its template.
using HeroId = Id<"hero">;
/// One held stack; its kind is its template.
using ItemId = Id<"item">;

// In rows and packets. A function that takes a template takes an `int`.
using ItemTid = RowKey<"item_data">;
using HeroTid = RowKey<"hero_data">;
using AttrId = RowKey<"Attribute">;
using LinkKey = RowKey<"jump_config">;

/// What most answers give as their `result`; docs/wire.md names those that say 0.
inline constexpr int kSuccess = 1;

/// An entry of a cost or an award; `[3, 100]` in a table.
struct ItemCount {
    ItemTid tid;
    Amount num = 0;
    FIELDS(tid, num)
    bool operator==(const ItemCount&) const = default;
};
using ItemCounts = std::vector<ItemCount>;

/// An attribute with its value; a percentage counts in ten-thousandths.
struct AttrValue {
    AttrId type;
    Amount value = 0;
    FIELDS(type, value)
    bool operator==(const AttrValue&) const = default;
};
using AttrValues = std::vector<AttrValue>;

/// The general pair of the protocol; each packet says what its types are.
struct TypeValue {
    int type = 0;
    Amount value = 0;
    FIELDS(type, value)
    bool operator==(const TypeValue&) const = default;
};

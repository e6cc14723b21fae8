#pragma once

#include <functional>

#include "package/common/GameTypes.h"

// Sums and tests over lists of costs and attributes.

/// How many of an item template the player has, be it in the bag or as a currency.
using HeldCount = std::function<Amount(int tid)>;

/// The first entry of a cost that the player is short of.
std::optional<ItemCount> firstMissingCost(const ItemCounts& cost, const HeldCount& held);
bool isCostHeld(const ItemCounts& cost, const HeldCount& held);

/// Adds type by type. A type that is new goes to the end, so the total keeps the order of first occurrence.
void addAttrValue(AttrValues& total, AttrValue more);
void addAttrValues(AttrValues& total, const AttrValues& more);
/// The sum of the entries of one type.
Amount attrValueOf(const AttrValues& attrs, int type);

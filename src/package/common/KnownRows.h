#pragma once

#include "base/Ranges.h"
#include "package/common/GameTypes.h"

// A newer server has items and heroes that this client does not know. They are left out of lists, and where places
// count, their cell stays empty.

// Both log a template without a row, once in a run. 0 stands for none.
bool isKnownItem(int tid);
bool isKnownHero(int tid);

/// The records whose item is known: `knownItems(packet.goods, &Goods::tid)`.
template <class Records, class Tid>
auto knownItems(const Records& records, Tid tid) {
    return filtered(records, [tid](const auto& record) { return isKnownItem(std::invoke(tid, record)); });
}
inline ItemCounts knownItems(const ItemCounts& items) {
    return knownItems(items, &ItemCount::tid);
}
/// Likewise.
template <class Records, class Tid>
auto knownHeroes(const Records& records, Tid tid) {
    return filtered(records, [tid](const auto& record) { return isKnownHero(std::invoke(tid, record)); });
}

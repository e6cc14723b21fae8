#pragma once

#include "base/Ranges.h"

// A newer server has items and heroes that this client does not know. They are left out of lists, and where places
// count, their cell stays empty.

// Both log a template without a row.
bool isKnownItem(int tid);
bool isKnownHero(int tid);

/// The records whose item is known: `knownItems(packet.goods, &Goods::tid)`.
template <class Records, class Tid>
auto knownItems(const Records& records, Tid tid) {
    return filtered(records, [tid](const auto& record) { return isKnownItem(std::invoke(tid, record)); });
}
/// Likewise.
template <class Records, class Tid>
auto knownHeroes(const Records& records, Tid tid) {
    return filtered(records, [tid](const auto& record) { return isKnownHero(std::invoke(tid, record)); });
}

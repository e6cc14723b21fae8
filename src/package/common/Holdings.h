#pragma once

#include "base/Ids.h"
#include "core/base/EventDispatcher.h"

/// Something in the main bag or a currency may have changed: the one event to hear in order to count again. It follows
/// the events of the bag and of each currency, once for each packet.
EVENT(HOLDINGS_UPDATE)

/// What the player holds, wherever the game keeps it.
namespace Holdings {

inline constexpr int kCoinTid = 1, kDiamondTid = 3;

/// How many of an item template: a currency from the player record, all else from the bag. It is a `HeldCount`:
/// `isCostHeld(row->cost, Holdings::count)`.
Amount count(int tid);

}  // namespace Holdings

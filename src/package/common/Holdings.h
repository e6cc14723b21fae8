#pragma once

#include "base/Ids.h"

/// The ways of counting what the player has of an item template. Each is a `HeldCount`: `isCostHeld(cost, inBag)`.
namespace Holdings {

inline constexpr int kCoinTid = 1;

Amount inBag(int tid);
/// Coins from the player record, all else from the bag.
Amount coinOrBag(int tid);
/// Every currency from the player record, all else from the bag.
Amount moneyOrBag(int tid);

}  // namespace Holdings

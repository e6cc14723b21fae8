#pragma once

#include <array>

#include "package/common/GameTypes.h"

/// How the awards of a payout of idle income are shown.
namespace IdlePayout {

/// Has a counter only when it was received.
inline constexpr int kAdvanceStoneTid = 10001;
/// The items that have a counter of their own, in order.
inline constexpr std::array kCountedTids{5, 22, 1, 7, kAdvanceStoneTid};

/// All other awards: by kind, then the best first.
ItemCounts getListedItems(const ItemCounts& awards);

}  // namespace IdlePayout

#pragma once

#include <functional>

#include "core/utils/ServerClock.h"
#include "platform/qx/Fwd.h"

/// Counts down to the time at which a shop gets other goods.
void countToNewGoods(const Ref<Label>& label, Timestamp time);

/// Counts down to the end of a shop, and then says that it is over. `wording` makes the line of what is left.
void countToShopEnd(const Ref<Label>& label, Timestamp end, std::function<std::string(const std::string&)> wording);

#pragma once

#include <functional>

#include "package/dup/StarConditions.h"
#include "platform/qx/Fwd.h"

/// What earns the three stars of a floor of the high tower, in the lines "wt_star1" to "wt_star3" of
/// "ui/towerStars.ui". `isMet` gets the place of a condition, from 0, with it.
void showStarConditions(const Widget& lines, int floor, const std::function<bool(int, const StarCondition&)>& isMet);

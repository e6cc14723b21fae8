#pragma once

#include <array>

#include "package/dup/StarConditions.h"
#include "platform/qx/Fwd.h"

struct BattleResult;

/// For each of three conditions, whether it is met.
using StarsMet = std::array<bool, 3>;

/// As the result of a won fight tells them.
StarsMet getStarsMet(const BattleResult& result);
/// Fills "ui/starConditions.ui": the conditions, each with its star.
void showStarConditions(const Widget& panel, const std::array<StarCondition, 3>& conditions, const StarsMet& met);
/// Lights `simg_star1` to `simg_star3` of "ui/starRow.ui".
void showStars(const Widget& row, const StarsMet& lit);

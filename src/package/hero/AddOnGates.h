#pragma once

#include "core/config/ConfigManager.h"

/// From when on a hero can have each add-on.
namespace AddOnGates {

inline constexpr ParamId<int> kViceStar{334}, kTotemStar{348}, kFlagStar{357};
/// The idle stages after which the totem slot is shown, and unlocked.
inline constexpr ParamId<std::vector<int>> kTotemStages{349};

struct TreasureGate {
    int playerLevel = 0, star = 0;
    FIELDS(playerLevel, star)
};
inline constexpr ParamId<TreasureGate> kTreasureGate{306};

}  // namespace AddOnGates

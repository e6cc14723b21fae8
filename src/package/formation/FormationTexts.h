#pragma once

#include "base/Ids.h"

/// The texts that several of the editors use.
namespace FormationText {

inline constexpr TextId kTeam{11110};
inline constexpr TextId kOverview{609074};

// Refusals.
inline constexpr TextId kNoHero{11109}, kSameHero{11111}, kFull{11112}, kSwornBrother{602281};
/// Takes the count and the camp.
inline constexpr TextId kNeedsCamp{35008};

}  // namespace FormationText

#pragma once

#include "base/Ids.h"

/// The texts that several screens of the level bosses use.
namespace VeinText {

inline constexpr TextId kTrialHelp{608827};
/// Why a boss cannot be fought. The first takes the level.
inline constexpr TextId kBossNeedsLevel{608837}, kBossBeaten{608840}, kBossAhead{608841};

}  // namespace VeinText

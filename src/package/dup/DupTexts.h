#pragma once

#include "base/Ids.h"

/// The texts that several parts of the dungeons use.
namespace DupText {

inline constexpr TextId kChosen{12036};
inline constexpr TextId kNoHeroes{12057}, kNoFriendHeroes{12058};
/// Takes the last floor of a sweep.
inline constexpr TextId kSweptUpTo{21534};

}  // namespace DupText

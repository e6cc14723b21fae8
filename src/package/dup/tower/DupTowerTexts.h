#pragma once

#include "base/Ids.h"

/// The texts and parameters that several parts of the towers use.
namespace TowerText {

/// Around the number.
inline constexpr TextId kFloor{16000};
inline constexpr TextId kFloorLocked{18001}, kNoTriesLeft{18015};

/// How far a player must have come to see the paid awards, and the toasts for those who have not.
inline constexpr ParamId<int> kFloorsForCourse{442}, kStarsForCourse{447};
inline constexpr TextId kCourseLocked{612609}, kStarCourseLocked{612618};

inline constexpr ParamId<int> kFloorsForHightTower{253};

}  // namespace TowerText

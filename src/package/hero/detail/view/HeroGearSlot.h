#pragma once

#include "base/Ids.h"

/// What the files of `HeroGearSlots` share.
namespace HeroGearSlot {

// Places in the list of slots.
inline constexpr int kFirstRune = 4, kTotem = 6, kFlag = 7;

// The states of an equipment slot, and of all others.
inline constexpr int kEmptyEquip = 0, kWornEquip = 1;
inline constexpr int kLocked = 0, kEmpty = 1, kWorn = 2;

inline constexpr int kScaleAction = 1, kMoveAction = 2;

inline constexpr TextId kOnlyToLookAt{37077};

}  // namespace HeroGearSlot

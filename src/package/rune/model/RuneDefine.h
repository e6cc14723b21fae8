#pragma once

#include "package/props/PropsDefine.h"

namespace RuneDefine {

/// The only rune that takes over the skills of a scroll.
inline constexpr int RUNE_FUSE_ID = ITEM_TID::HongmengRune;
/// The rune that can be refined while it is worn.
inline constexpr int kRefinableWhileWorn = 10455;
/// Whose sources lead to runes.
inline constexpr int kCommonRune = 10451;

}  // namespace RuneDefine

#pragma once

#include "base/Ids.h"

/// What several of the pages say.
namespace OrnamentText {
inline constexpr TextId kNeedsSkin{12302}, kNeedsHero{12303};
inline constexpr TextId kPermanent{12317};
}  // namespace OrnamentText

#pragma once

#include "base/Ids.h"

/// The texts that several files of the story stages use.
namespace OnHookText {

inline constexpr TextId kVoyageOverflows{11602};

}  // namespace OnHookText

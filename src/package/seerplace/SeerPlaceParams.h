#pragma once

#include "core/config/ConfigManager.h"
#include "package/common/GameTypes.h"

/// What the seer is paid with.
namespace SeerPlaceParams {

inline constexpr ParamId<ItemCount> kSummonCost{47};
inline constexpr ParamId<int> kConversionItem{51};

}  // namespace SeerPlaceParams

#pragma once

#include <array>
#include <string_view>

#include "package/props/PropsDefine.h"

namespace DragonBallLook {

/// The glow behind a ball, by its quality; none for the plainest.
inline constexpr QualityTable<std::string_view> kGlow{{"", "", "E50002_QM", "E50003_QM", "E50004_QM", "E50004_QM"}};

}  // namespace DragonBallLook

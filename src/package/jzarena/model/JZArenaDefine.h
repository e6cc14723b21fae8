#pragma once

#include <array>

namespace JZArenaDefine {

/// The teams with heroes that a save needs, by the team count of the dan, from 1.
inline constexpr std::array NeedFormationNum{1, 2, 3};

enum class FormationType { Attack = 1, Defence };

}  // namespace JZArenaDefine

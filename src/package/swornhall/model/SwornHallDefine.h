#pragma once

#include <array>

#include "package/hero/model/HeroDefine.h"

namespace SwornHallDefine {

enum class SwornHallPage { Sowrn = 1, PeachSworn, BreakLv };
enum class SwornHallUpdateType { level_change = 1, exp_change };
enum class PeachSwornType { Sworn = 1, UnSworn };

/// Levels of the hall are shown as hero levels, which go on from here.
inline constexpr int SWORN_BASE_LV = 340;
/// Without that many leaders the hall is incomplete.
inline constexpr int kLeaders = 6;
/// The seats of the peach garden that each leader has, from 1.
inline constexpr std::array kPeachSeats{1, 2};

/// The heroes' ordinary highest level. The hall's own levels are shown as what follows it.
int getHeroLevelCap();
/// The highest level that the hall can ever reach.
int getTotalBreakLv();
}  // namespace SwornHallDefine

using SwornHallDefine::PeachSwornType;
using SwornHallDefine::SwornHallPage;
using SwornHallDefine::SwornHallUpdateType;

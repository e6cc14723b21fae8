#pragma once

namespace SwornHallDefine {

enum class SwornHallPage { Sowrn = 1, PeachSworn, BreakLv };
enum class SwornHallUpdateType { level_change = 1, exp_change };
enum class PeachSwornType { Sworn = 1, UnSworn };

/// Levels of the hall are shown as hero levels, which go on from here.
inline constexpr int SWORN_BASE_LV = 340;

}  // namespace SwornHallDefine

using SwornHallDefine::PeachSwornType;
using SwornHallDefine::SwornHallPage;
using SwornHallDefine::SwornHallUpdateType;

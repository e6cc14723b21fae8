#pragma once

namespace EleTempleDefine {

/// What the counter of tries names as the whole, however many there are.
inline constexpr int MAX_NUM = 10;
inline constexpr int kElements = 5;

enum class EleDupState { Locked, Next, Passed };

/// What a try is bought for: to be had, or to fight that stage with it.
enum class EleTryUse { Any = 1, Stage = 2 };

}  // namespace EleTempleDefine

using EleTempleDefine::EleDupState;
using EleTempleDefine::EleTryUse;

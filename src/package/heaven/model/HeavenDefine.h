#pragma once

namespace HeavenDefine {

/// The currency of the heaven shop.
inline constexpr int Heaven_Shop_Tid = 28;

/// Stages of a chapter.
inline constexpr int DUP_NUM = 10;
/// The tries of a day with every purchase made, and those purchases.
inline constexpr int MAX_NUM = 4, kPurchasesADay = 2;
/// Each chapter pays for 10, 20 and 30 stars.
inline constexpr int kStarAwards = 3, kStarsPerAward = 10;

enum class HeavenChapterState { Locked, Fighting, Passed, Perfect };

/// What a try is bought for: to be had, or to fight that stage with it.
enum class HeavenTryUse { Any = 1, Stage = 2 };

}  // namespace HeavenDefine

using HeavenDefine::HeavenChapterState;
using HeavenDefine::HeavenTryUse;

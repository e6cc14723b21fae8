#pragma once

namespace HeavenDefine {

/// The currency of the heaven shop.
inline constexpr int Heaven_Shop_Tid = 28;

enum class HeavenChapterState { Locked, Fighting, Passed, Perfect };

}  // namespace HeavenDefine

using HeavenDefine::HeavenChapterState;

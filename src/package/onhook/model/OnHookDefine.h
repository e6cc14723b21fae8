#pragma once

namespace OnHookDefine {

/// Which income the player is being reminded of.
enum class GUIDE_TYPE { None, Onhook, Ovyage };

// The most reminders of a day.
inline constexpr int OnHookNoticeTime = 6, VoyageNoticeTime = 3;

}  // namespace OnHookDefine

#pragma once

#include "base/Callback.h"
#include "core/utils/ServerClock.h"
#include "platform/qx/Fwd.h"

struct CountdownOptions {
    /// Words the seconds left; by default as 01:02:03.
    Callback<std::string(Seconds)> format;
    /// Runs once, when none are left; never from within `startCountdown`.
    Callback<> onEnd;
};

/// Has a label count down by the clock, in place of an earlier countdown. It ends with the label, or when a list fills
/// the label's row again. To count to a moment, pass `end - serverTime()`.
void startCountdown(const Ref<Label>& label, Seconds seconds, CountdownOptions options = {});
void stopCountdown(const Ref<Label>& label);
bool isCountingDown(const Label& label);

#pragma once

#include <optional>

#include "core/ui/Screen.h"

struct TimeLimitGiftChoice {
    std::optional<int> giftId;
    /// The permanent gifts in place of the timed ones.
    bool isForever = false;
};
SCREEN(ActivityTimeLimitGiftView, TimeLimitGiftChoice)

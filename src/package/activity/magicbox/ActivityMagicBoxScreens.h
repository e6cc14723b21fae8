/*
 * Declares the screens and what the award list is opened with, so that it can show and claim
 * awards without knowing its opener.
 */
#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/activity/ActivityRecords.h"

SCREEN(ActivityMagicBoxView)
SCREEN(ActivityAdvanceLogView)

enum class MagicBoxAwards { Recharge = 1, Level };

struct MagicBoxRewardArgs {
    MagicBoxAwards type{};
    std::string title;
    ActivityGoals list;
    /// Claims the award of that id.
    Callback<void(int)> callBack;
};
SCREEN(ActivityMagicBoxRewardView, MagicBoxRewardArgs)

#pragma once

#include "core/ui/Screen.h"

struct FirstChargeArgs {
    /// The tier to open at, from 1.
    int tabIndex = 1;
};
SCREEN(ActivityFirstChargeView, FirstChargeArgs)
SCREEN(ActivityDailyChargeView)
SCREEN(ActivitySevenChargeView)

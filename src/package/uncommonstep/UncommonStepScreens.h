#pragma once

#include "core/ui/Screen.h"

/// The paid course of a season, as it is on sale.
struct DanCourseSale {
    /// The key of the course's row.
    int buyGroup = 0;
    int payId = 0;
    /// In hundredths.
    int price = 0;
};
SCREEN(UnLockUncommonRiseView, DanCourseSale)

#pragma once

#include "core/ui/Screen.h"
#include "package/dup/daily/model/DailyDupDefine.h"

struct DailyDupArgs {
    /// By default, the first kind that has a free try left.
    std::optional<DailyDupType> type;
};
SCREEN(DailyDupView, DailyDupArgs)

#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// A day of the seven-day login gift.
struct LoginSevenDayCfg {
    ItemCounts awards;
    /// Once this day is claimed, the main screen announces the next.
    bool is_notice = false;
    FIELDS(awards, is_notice)
};

TABLE(getLoginSevenDayCfg, "login_seven_day_config", LoginSevenDayCfg)

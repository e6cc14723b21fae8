#pragma once

#include "package/common/GameTypes.h"

/// What passing one stage earns.
struct OnHookAwardCfgVo {
    int levelId = 0;
    ItemCounts awardList;
};

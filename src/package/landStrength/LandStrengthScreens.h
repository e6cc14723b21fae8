#pragma once

#include "core/ui/Screen.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

SCREEN(LandStrengthView)

/// What a reset of the camp would return.
struct RestartTipsArgs {
    ItemCounts award_list;
    CAMP camp_type{};
};
SCREEN(RestartTipsView, RestartTipsArgs)

#pragma once

#include "core/base/EventDispatcher.h"

struct UncommonFightCountdown {
    /// The seconds left before the matched fight.
    int endTime = 0;
};

EVENT(UpdateFightEndTimer, UncommonFightCountdown)
EVENT(UNCOMMON_STEP_OPEN_VIEW)
EVENT(KingUncommonStepFightTime)
EVENT(King_UncommonStep)
EVENT(UpdateSeasonData)
EVENT(UpdateUncommonStepBuyCount)
EVENT(KingUncommon_Champion_Update_Info)
EVENT(UpdateUncommonStepRed)
EVENT(KingUncommonStepRedDoc)

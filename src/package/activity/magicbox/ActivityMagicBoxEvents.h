#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/magicbox/ActivityMagicBoxProtocol.h"
#include "package/activity/magicbox/ActivityMagicBoxScreens.h"

EVENT(Update_MagicBoxInfo, SC_MAGIC_BOX_INFO)

struct MagicBoxRewardChange {
    MagicBoxAwards type{};
    ActivityGoals list;
};
/// For the list of awards that is open over the screen.
EVENT(Update_MagicBox_Reward, MagicBoxRewardChange)

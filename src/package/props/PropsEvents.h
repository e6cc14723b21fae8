#pragma once

#include "core/base/EventDispatcher.h"

/// The player left the reward display of a draw without drawing again.
EVENT(Get_Item_Close)
/// The player wants the seer temple's last summons once more.
EVENT(ONE_MORE_SUMMON_HEOR)

#pragma once

#include "core/base/EventDispatcher.h"
#include "package/battle/model/BattleDefine.h"

/// The battle that unlocks the dragon is over.
EVENT(DRAGON_OPEN_TASK_VIEW, BATTLE_TYPE)
EVENT(DRAGON_TASK_LIST)

EVENT(DRAGON_INFO)
EVENT(DRAGON_UPGRADE)
EVENT(DRAGON_SLOT_UPDATE)
EVENT(DRAGON_EVO_SUCC)
EVENT(DRAGON_BALL_ACTIVED_LIST)

EVENT(DRAGON_COMPASS_INFO)
EVENT(DRAGON_COMPASS_UPGRADE)
EVENT(DRAGON_COMPASS_SLOT_UPDATE)
/// A search was sped up. The changed slot follows.
EVENT(DRAGON_COMPASS_SPEED)

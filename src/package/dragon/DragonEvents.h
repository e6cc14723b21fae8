#pragma once

#include "core/base/EventDispatcher.h"
#include "package/battle/model/BattleDefine.h"

EVENT(DRAGON_OPEN_TASK_VIEW, BATTLE_TYPE)
EVENT(DRAGON_SLOT_UPDATE)

#pragma once

#include "core/base/EventDispatcher.h"

EVENT(NationalWar_UpdateAttackCount)
EVENT(NationalWar_UpdateInfo)
EVENT(NationalWar_Red)

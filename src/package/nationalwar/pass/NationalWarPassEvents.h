/*
 * Events that tell listeners when the pass's levels or tasks were updated.
 */
#pragma once

#include "core/base/EventDispatcher.h"

EVENT(NationalWar_UpdateScoreList)
EVENT(NatioinalWar_Task_Update)

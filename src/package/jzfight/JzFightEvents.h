#pragma once

#include "core/base/EventDispatcher.h"

EVENT(JZFight_CLOSE_SUCCESS)
EVENT(JZFight_UpdateRed)

#pragma once

#include "core/base/EventDispatcher.h"

EVENT(OpenHeavenView)
EVENT(HeavenCountChange)
EVENT(HeavenPrayRedDotUpdate)

#pragma once

#include "core/base/EventDispatcher.h"

EVENT(OpenHeavenView)
/// The states of the chapters have come.
EVENT(HeavenServerDataInit)
EVENT(HeavenCountChange)
EVENT(HeavenShopChange)
EVENT(HeavenPrayRedDotUpdate)

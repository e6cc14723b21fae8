#pragma once

#include "core/base/EventDispatcher.h"

EVENT(OpenHeavenView)
/// The states of the chapters have come.
EVENT(HeavenServerDataInit)
EVENT(HeavenCountChange)
/// The star awards of that chapter.
EVENT(HeavenAwardChange, int)
/// The stages of a chapter.
EVENT(HeavenDupChange)
EVENT(HeavenShopChange)

/// Anything that may light a red dot of the dungeon or of the prayer.
EVENT(HeavenPrayRedDotUpdate)
/// The free prayers.
EVENT(HeavenPrayTimesUpdate)
EVENT(HeavenPrayListUpdate)
EVENT(HeavenPrayRecordUpdate)

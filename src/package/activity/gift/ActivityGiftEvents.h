/*
 * Declares the events that carry two gift packets to the pages.
 */
#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/gift/ActivityGiftProtocol.h"

EVENT(UpdateYunyingSuperGiftInfo, SC_YUNYING_SUPER_GIFT_INFO)
EVENT(EventMmyjPayPanel, SC_YUNYING_MMYJ_PAY_PANEL)

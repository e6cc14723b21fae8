/*
 * Names the card events and the packet that each carries.
 */
#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/card/ActivityCardProtocol.h"

EVENT(UpdateMonthCardInfo, SC_MONTH_CARD_INFO)
EVENT(UpdateWeekCardInfo, SC_LIMIT_WEEK_CARD_INFO)

/*
 * Declares the event that brings the daily rewards to their view.
 */
#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/recharge/ActivityRechargeProtocol.h"

EVENT(UpdateDailyCharge, SC_DAILY_PAY_INFO)

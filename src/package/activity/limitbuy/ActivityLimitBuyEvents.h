/*
 * Ties the event for the hero goals to the packet it carries.
 */
#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/limitbuy/ActivityLimitBuyProtocol.h"

EVENT(UpdateLimitPurchase, SC_LIMIT_BUY_INFO)

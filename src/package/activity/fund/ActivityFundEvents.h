/*
 * Declares the funds' events, one without data and one with its packet.
 */
#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/fund/ActivityFundProtocol.h"

EVENT(UpdateFundInfo)
EVENT(UpdateGrowthFundInfo, SC_FUND_INFO)

#pragma once

#include "core/base/EventDispatcher.h"

/// The VIP record, the daily deals, the privilege shop or the recharges have changed.
EVENT(CHARGE_VIP_UPDATE)
EVENT(Update_First_Charge)

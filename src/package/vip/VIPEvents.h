#pragma once

#include "core/base/EventDispatcher.h"

EVENT(CHARGE_VIP_UPDATE)

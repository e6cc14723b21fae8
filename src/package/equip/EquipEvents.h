#pragma once

#include "core/base/EventDispatcher.h"

EVENT(HERO_HOLYEQUIP_WASH_SUCCESS)
EVENT(HERO_HOLYEQUIP_MANAGE_UPDATE)
/// The payload is the template that a piece is to become.
EVENT(HERO_HOLYEQUIP_SWITCH_CHOOSE, int)

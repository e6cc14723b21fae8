#pragma once

#include "core/base/EventDispatcher.h"

EVENT(HERO_HOLYEQUIP_WASH_SUCCESS)
EVENT(HERO_HOLYEQUIP_MANAGE_UPDATE)

#pragma once

#include "core/base/EventDispatcher.h"

/// The dots of the exclusive treasure may have changed.
EVENT(HERO_EXCLUSIVE_EQUIP_REDDOC)

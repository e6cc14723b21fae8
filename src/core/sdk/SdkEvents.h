#pragma once

#include "core/base/EventDispatcher.h"

/// `SdkInfo` holds new real-name and adult states.
EVENT(GAME_FCM)

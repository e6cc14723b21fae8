#pragma once

#include "core/base/EventDispatcher.h"

EVENT(GAME_SDK_LOGIN_OK)
/// `SdkInfo` holds a new real-name state.
EVENT(GAME_FCM)

#pragma once

#include "core/base/EventDispatcher.h"

struct LoginEntry {
    bool isReconnect = false;
};

struct LoginServerGroupChange {
    int group = 0;
};

EVENT(EnterGameScene, LoginEntry)
EVENT(RECONNECTED)
EVENT(SYSTEM_KICK)
EVENT(EVERYDAY_RESET_NOTICE)

// A list has come from the server manager.
EVENT(LoginUpdateGroupSrvList)
EVENT(LoginUpdateRecommendSrvList)
EVENT(LoginUpdateRoleSrvList)
EVENT(LoginUpdateSrvList, LoginServerGroupChange)

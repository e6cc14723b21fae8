#pragma once

#include "core/base/EventDispatcher.h"

struct OnHookOpenRequest {
    /// Whether a running story battle is resumed in place of the stage screen.
    bool checkBattle = true;
};

EVENT(ON_HOOK_OPEN_VIEW, OnHookOpenRequest)
EVENT(ON_HOOK_OPEN_FAST_FIGHT_VIEW)
EVENT(ON_HOOK_INFO_UPDATE)
EVENT(SHOW_NOTICE_GUIDE)

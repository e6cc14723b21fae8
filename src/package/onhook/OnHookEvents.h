#pragma once

#include "core/base/EventDispatcher.h"

struct OnHookOpenRequest {
    /// Whether a running story battle is resumed in place of the stage screen.
    bool checkBattle = true;
};

// Requests to open a screen.
EVENT(ON_HOOK_OPEN_VIEW, OnHookOpenRequest)
EVENT(ON_HOOK_OPEN_FAST_FIGHT_VIEW)
EVENT(ON_HOOK_OPEN_AWARD_VIEW)
EVENT(ON_HOOK_OPEN_DROP_INFO_VIEW)
EVENT(ON_HOOK_OPEN_VIDEO_VIEW)
EVENT(ON_HOOK_OPEN_WORLD_LEVEL_VIEW)
EVENT(ON_HOOK_OPEN_DESC_VIEW)

/// After every stage packet, whether or not the stage changed.
EVENT(ON_HOOK_INFO_UPDATE)
EVENT(ON_HOOK_VIP_UPDATE)
EVENT(ON_HOOK_AWARD_STATE_UPDATE)
EVENT(ON_HOOK_TIME_UPDATE)
EVENT(ON_HOOK_VIDEO_UPDATE)
EVENT(UPDATE_EXTRA_AWARD)

/// The reminder that the model names is due.
EVENT(SHOW_NOTICE_GUIDE)

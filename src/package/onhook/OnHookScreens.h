#pragma once

#include "core/ui/Screen.h"
#include "package/onhook/OnHookProtocol.h"
#include "platform/qx/Fwd.h"

SCREEN(OnHookView)
SCREEN(OnHookTopView)
SCREEN(OnHookWorldLevelView)

/// The widgets of the stage screen among which the reward icons fly.
struct OnHookMapArgs {
    Ref<Widget> rewardPanel, rewardIcon, rewardChest;
};
SCREEN(OnHookMapView, OnHookMapArgs)

SCREEN(OnHookFastFightView)
SCREEN(OnHookFightResultView, SC_ON_HOOK_GET_AWARD)
SCREEN(OnHookEarningsView)
SCREEN(OnHookAwardView)
SCREEN(OnHookDropInfoView)
SCREEN(OnHookDropBossView)
SCREEN(OnHookDropView)
SCREEN(OnHookVideoView)
SCREEN(OnHookDescView)
SCREEN(OnHookDialogView)

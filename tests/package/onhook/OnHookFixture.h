/*
 * Gives the idle-stage tests their access to the model and one way onto the stage screen. The
 * summary flag must be cleared before the open event fires.
 */
#pragma once

#include "core/CoreEvents.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/OnHookScreens.h"
#include "package/onhook/model/OnHookModel.h"
#include "support/TestGame.h"

inline OnHookModel& stageModel() {
    return OnHookController::get().getModel();
}

/// The stage screen, without the earnings summary over it.
inline void openStageScreen(TestGame& game) {
    stageModel().setIsShowOnHookTip(false);
    fireGlobalEvent(Event::ON_HOOK_OPEN_VIEW);
    game.advance(1);
}

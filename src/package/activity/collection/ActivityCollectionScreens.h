/*
 * Declares the screens of the collection activities, four pages without arguments and two popups
 * with the arguments they are opened with.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/activity/collection/ActivityCollectionProtocol.h"

// Pages of the halls.
SCREEN(ActivityHeroSkinView)
SCREEN(ActivityArtifactManualView)
SCREEN(ActivityWenjiGoHomeView)
SCREEN(ActivityWenjiStrangeTreasuresView)

struct WenjiGoHomeTaskArgs {
    // Held by value, so a later refresh of the page does not change it.
    WenjiTask task;
    SC_WEN_JI_TASK_AWARD_INFO award;
};
SCREEN(ActivityWenjiGoHomeTaskView, WenjiGoHomeTaskArgs)

struct WenjiGoHomeTargetArgs {
    Amount total = 0;
    WenjiTarget target;
    SC_WEN_JI_TARGET_AWARD_INFO award;
};
SCREEN(ActivityWenjiGoHomeTargetView, WenjiGoHomeTargetArgs)

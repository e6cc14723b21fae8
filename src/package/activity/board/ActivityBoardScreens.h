/*
 * Declares the screens of the board activities and the arguments that some of them are opened
 * with. A screen with a second macro argument receives that type, either a small struct from here
 * or a server packet handed on whole.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/board/ActivityBoardEvents.h"

// The Wise Counsel.

SCREEN(ActivityWiseCounselView)
SCREEN(ActivityWiseCounselTaskView, ActivityTaskArgs)

struct WiseCounselBossArgs {
    // The state travels beside the packet, which has no field for it.
    int activityId = 0;
    SC_GRID_BOSS_UNLOCK_BACK boss;
    /// Of the boss's grid.
    WiseCounselState state{};
};
SCREEN(ActivityWiseCounselObstacleEnemyView, WiseCounselBossArgs)
SCREEN(ActivityWiseCounselBoxPreviewView, PocketIdeaPreview)
SCREEN(ActivityWiseCounselBuyView, ItemPurchaseArgs)

// The tasks in a square.

SCREEN(ActivityLineLineTreasureView)

struct LineLineTaskArgs {
    int activityId = 0, taskId = 0;
    /// From 1.
    int cell = 1;
};
SCREEN(ActivityLineLineDetailView, LineLineTaskArgs)
SCREEN(ActivityLineLineBoxDetailView, SC_SOUL_ARRAY_AWARD_DETAIL)

SCREEN(ActivityTreasureHuntView)

// The monopoly of the artifact's advent.

SCREEN(ActivityArtifactAdventMonopolyView)

struct MonopolySelectArgs {
    int activityId = 0;
};
SCREEN(ActivityArtifactAdventMonopolySelectView, MonopolySelectArgs)

struct MonopolyDefenseArgs {
    // A place on the board, not the number of a building: building 3 is passed as 9.
    int activityId = 0, pos = 0;
};
SCREEN(ActivityArtifactAdventMonopolyDefenseView, MonopolyDefenseArgs)

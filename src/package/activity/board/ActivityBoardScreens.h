#pragma once

#include "core/ui/Screen.h"
#include "package/activity/board/ActivityBoardProtocol.h"

struct MonopolySelectArgs {
    int activityId = 0;
};
SCREEN(ActivityArtifactAdventMonopolySelectView, MonopolySelectArgs)

struct MonopolyDefenseArgs {
    int activityId = 0, pos = 0;
};
SCREEN(ActivityArtifactAdventMonopolyDefenseView, MonopolyDefenseArgs)

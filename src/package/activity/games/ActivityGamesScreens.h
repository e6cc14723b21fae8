#pragma once

#include "core/ui/Screen.h"
#include "package/activity/games/ActivityGamesProtocol.h"

SCREEN(SmallGameResultView, SC_SMALL_GAME_END_AWARD)

SCREEN(ActivityRaiders)

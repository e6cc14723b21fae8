#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/games/ActivityGamesProtocol.h"

EVENT(SMALL_GAME_INIT_DATA, SC_SMALL_GAME_PANEL)
EVENT(SMALL_GAME_POINT_CHANGE, SC_SAMLL_GAME_ADD_SCORE)

EVENT(EventFullMoneyInfo, SC_FULL_MONEY_INFO)
EVENT(EventFullMoneyTaskInfo, SC_FULL_MONEY_TASK)

EVENT(EventTeamTreasure, SC_YUNYING_TEAM_TREASURE)
EVENT(EventTeamTreasureTreasure, SC_YUNYING_TEAM_TREASURE_TREASURE)
// The player wants to draw again, from the popup that shows what he has won. This time the wheel does not turn.
EVENT(EventTeamTreasureTreasureOnce)
EVENT(EventTeamTreasureTreasureTenth)

#pragma once

#include "core/base/EventDispatcher.h"

EVENT(GoToTeamArenaShop)
EVENT(Update_TeamArena_Red)

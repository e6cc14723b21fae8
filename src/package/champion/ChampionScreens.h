#pragma once

#include "core/ui/Screen.h"

/// The championship's page of the hall in front of the arenas.
SCREEN(ChampionEnterView)

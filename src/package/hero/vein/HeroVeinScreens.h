#pragma once

#include "core/ui/Screen.h"

SCREEN(DragonBossListView)
/// Takes the boss.
SCREEN(DragonDestinyTestView, int)
SCREEN(DragonVeinView)
SCREEN(DragonVeinAttrTipsView)
SCREEN(DragonVeinAllAttrTipsView)

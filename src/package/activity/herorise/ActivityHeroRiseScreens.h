/*
 * Names the hero-rise screens and the argument type each is opened with.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/activity/herorise/ActivityHeroRiseProtocol.h"

// Counts from 1, whereas the tab strip counts from 0.
enum class RiseTab { Awards = 1, Tasks };

struct ActivityHeroRiseArgs {
    RiseTab tabIndex = RiseTab::Awards;
};
SCREEN(ActivityHeroRiseView, ActivityHeroRiseArgs)

// These two take the id of the activity.
SCREEN(ActivityHeroRisePointView, int)
SCREEN(ActivityHeroRiseUnlockView, int)
SCREEN(ActivityHeroRiseUpLevelView, SC_RISING_UPGRADE_DATA)

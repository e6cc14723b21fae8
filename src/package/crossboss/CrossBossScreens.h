/*
 * Names the screens of the feature; those about one boss take its id through CrossBossArgs.
 */
#pragma once

#include "core/ui/Screen.h"

SCREEN(CrossBossEntranceView)
SCREEN(CrossBossMainView)

struct CrossBossArgs {
    int bossId = 0;
};
SCREEN(CrossBossView, CrossBossArgs)
SCREEN(CrossBossTopThreeView, CrossBossArgs)
SCREEN(CrossBossHurtAwardView, CrossBossArgs)
SCREEN(CrossBossRankView)
SCREEN(CrossBossAwardView)
SCREEN(CrossBossShopView)

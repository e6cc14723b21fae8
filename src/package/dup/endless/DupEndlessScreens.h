/*
 * Declares the screen names of the endless trial; the rank master screen alone is declared with
 * tab arguments.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/viewmaster/Tab.h"

SCREEN(EndlessView)
SCREEN(EndlessBattleView)
SCREEN(EndlessChatpterAward)
SCREEN(EndlessRewardView)
SCREEN(EndlessSelectBuffView)
SCREEN(EndlessSupportView)
SCREEN(EndlessFriendListView)
SCREEN(EndlessSelfListView)
SCREEN(EndlessRankMasterView, TabArgs<>)
SCREEN(EndlessRankView)
SCREEN(EndlessRankAwardView)

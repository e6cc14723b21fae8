/*
 * Declares the screens of these activities, with the type of what openUI hands to those that take
 * something.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/activity/games/ActivityGamesProtocol.h"

SCREEN(ActivitySmallGameView)
SCREEN(SmallGameResultView, SC_SMALL_GAME_END_AWARD)

// The team's treasure.

SCREEN(ActivityRaiders)
SCREEN(ActivityCaveMissionView)

// The box full of money.

SCREEN(ActivitySurplusBoxFullOfMoneyView)
SCREEN(ActivitySurplusBoxFullOfMoneyUpBoxView, SC_FULL_MONEY_INFO)

struct MoneyBoxArgs {
    // openReview() fills these two by position, so their order matters.
    MoneyBox boxType{};
    ItemCounts data;
};
SCREEN(ActivitySurplusBoxFullOfMoneyReviewBoxView, MoneyBoxArgs)

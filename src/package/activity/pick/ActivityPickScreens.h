#pragma once

#include "core/ui/Screen.h"
#include "package/activity/pick/ActivityPickProtocol.h"
#include "package/activity/pick/FlipCardProtocol.h"

// The soldiers' treasure.

SCREEN(ActivitySoldierTreasureView)

struct SoldierTreasurePrizesArgs {
    int activityId = 0;
    std::vector<WishDrawCell> awardDataList;
    /// The chosen grand prize; 0 for none.
    int selectWish = 0;
};
SCREEN(ActivitySoldierTreasureChooseAwardsView, SoldierTreasurePrizesArgs)
SCREEN(ActivitySoldierTreasureDetailView, SoldierTreasurePrizesArgs)

// The black dragon's lottery.

SCREEN(ActivityBlackDragonLotteryView)

struct BlackDragonChooseArgs {
    int activityId = 0;
    /// Whether the grand prize of this board is won, so that it cannot be changed.
    bool isDraw = false;
};
SCREEN(ActivityBlackDragonLotteryChooseAwardsView, BlackDragonChooseArgs)

struct BlackDragonDetailArgs {
    int activityId = 0;
};
SCREEN(ActivityBlackDragonLotteryDetailView, BlackDragonDetailArgs)

SCREEN(ActivityTaotieProbeView)

// The wish treasure.

SCREEN(ActivityWishTreasureView)

struct WishTreasureOptionalArgs {
    SC_WISH_TREASURE_INFO data;
};
SCREEN(ActivityWishTreasureOptionalView, WishTreasureOptionalArgs)

// The New Year's cards.

SCREEN(ActivityNewYearsDayFlipCard)

struct FlipCardTaskArgs {
    int activityId = 0;
};
SCREEN(ActivityNewYearsDayFlipCardTask, FlipCardTaskArgs)

// The spring cards.

SCREEN(ActivitySpringPlaceFlipCard)

/// A combination of cards, and what it pays.
struct SpringPlacePrize {
    /// From 1; the first is the grand prize.
    int number = 0;
    std::vector<int> cards;
    ItemCounts awards;
    /// On the present board.
    bool isAchieved = false;
};
SCREEN(ActivitySpringPlaceFlipCardAwardList, std::vector<SpringPlacePrize>)
SCREEN(ActivitySpringPlaceFlipCardCongratulationsView, std::vector<SpringPlacePrize>)
SCREEN(ActivitySpringPlaceFlipCardTask, FlipCardTaskArgs)

// The royal dragon's will.

SCREEN(ActivityRoyalDragonWillView)

struct RoyalDragonTasksArgs {
    SC_YUNYING_YLSJ activityData;
};
SCREEN(ActivityRoyalDragonWillTaskView, RoyalDragonTasksArgs)

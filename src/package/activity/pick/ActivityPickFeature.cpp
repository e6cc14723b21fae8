/*
 * Registers the controller of the draw boards and then, on the handle this returns, their screens.
 * Each board's main view goes in as an activity page with a number of its own, from 8901 to 8907;
 * the views that belong to it, such as choices, details and tasks, are plain screens listed right
 * after it. A new board needs a number that isn't taken.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/pick/ActivityPickController.h"
#include "package/activity/pick/model/ActivityPickModel.h"
#include "package/activity/pick/view/ActivityBlackDragonLotteryView.h"
#include "package/activity/pick/view/ActivityNewYearsDayFlipCard.h"
#include "package/activity/pick/view/ActivityRoyalDragonWillView.h"
#include "package/activity/pick/view/ActivitySoldierTreasureView.h"
#include "package/activity/pick/view/ActivitySpringPlaceFlipCard.h"
#include "package/activity/pick/view/ActivityTaotieProbeView.h"
#include "package/activity/pick/view/ActivityWishTreasureView.h"
#include "package/activity/pick/view/GrandPrizes.h"
#include "package/activity/pick/view/SpringPlacePopups.h"

void registerActivityPickFeature(ModuleDefine& modules) {
    auto pick = modules.addController<ActivityPickController>(ModuleID::ActivityPick);

    addActivityPage(pick, UI::ActivitySoldierTreasureView, {8901});
    pick.addScreen(UI::ActivitySoldierTreasureChooseAwardsView);
    pick.addScreen(UI::ActivitySoldierTreasureDetailView);

    // Built like the board above: a page, a screen for choosing awards and one for details.
    addActivityPage(pick, UI::ActivityBlackDragonLotteryView, {8902});
    pick.addScreen(UI::ActivityBlackDragonLotteryChooseAwardsView);
    pick.addScreen(UI::ActivityBlackDragonLotteryDetailView);

    // This board has its page and no further screens.
    addActivityPage(pick, UI::ActivityTaotieProbeView, {8903});

    addActivityPage(pick, UI::ActivityWishTreasureView, {8904});
    pick.addScreen(UI::ActivityWishTreasureOptionalView);

    addActivityPage(pick, UI::ActivityNewYearsDayFlipCard, {8905});
    pick.addScreen(UI::ActivityNewYearsDayFlipCardTask);

    addActivityPage(pick, UI::ActivitySpringPlaceFlipCard, {8906});
    pick.addScreen(UI::ActivitySpringPlaceFlipCardAwardList);
    pick.addScreen(UI::ActivitySpringPlaceFlipCardCongratulationsView);
    pick.addScreen(UI::ActivitySpringPlaceFlipCardTask);

    addActivityPage(pick, UI::ActivityRoyalDragonWillView, {8907});
    pick.addScreen(UI::ActivityRoyalDragonWillTaskView);
}

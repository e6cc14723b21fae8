/*
 * Wires the catching game, the team's treasure and the box full of money into the program: their
 * two tables, one shared controller and their screens. Pages of the activity hall go through
 * addActivityPage with a number, and windows opened above them are added to the controller
 * directly.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/games/ActivityGamesController.h"
#include "package/activity/games/SmallGameTables.h"
#include "package/activity/games/view/ActivitySmallGameView.h"
#include "package/activity/games/view/MoneyBoxViews.h"
#include "package/activity/games/view/SmallGameResultView.h"
#include "package/activity/games/view/TeamTreasurePages.h"

void registerActivityGamesFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getSmallGameDefine, ConfigManager::getSmallGameCfg);
    auto games = modules.addController<ActivityGamesController>(ModuleID::ActivityGames);

    addActivityPage(games, UI::ActivitySmallGameView, {10601});
    games.addScreen(UI::SmallGameResultView, {.touchClose = true});

    addActivityPage(games, UI::ActivityRaiders, {10602});
    addActivityPage(games, UI::ActivityCaveMissionView, {10603});

    addActivityPage(games, UI::ActivitySurplusBoxFullOfMoneyView, {10604});
    // The page opens these two windows itself through openUI, so they carry no number.
    games.addScreen(UI::ActivitySurplusBoxFullOfMoneyUpBoxView);
    games.addScreen(UI::ActivitySurplusBoxFullOfMoneyReviewBoxView);
}

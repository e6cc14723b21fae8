#include "core/mvc/ModuleDefine.h"
#include "package/activity/games/ActivityGamesController.h"
#include "package/activity/games/view/SmallGameResultView.h"

void registerActivityGamesFeature(ModuleDefine& modules) {
    auto games = modules.addController<ActivityGamesController>(ModuleID::ActivityGames);
    games.addScreen(UI::SmallGameResultView, {.touchClose = true});
}

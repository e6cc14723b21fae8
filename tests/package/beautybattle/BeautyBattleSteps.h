#pragma once

#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/BeautyBattleScreens.h"
#include "support/Steps.h"

inline const TestOptions kContests{.season = Season::Contests};

/// By the icon, past what greets the player, to the map in that stage: 1 for the votes, 2 for the fights for areas, 3
/// before the final, 4 for its fights, and 5 for the end.
inline void openContest(TestGame& game, int stage = 1) {
    if (stage > 1) runCommand(game, fmt::format("beauty_battle {}", stage));
    if (game.isOpen(UI::ActivityBeautyBattleGreetLSHYView)) tapAndSettle(game, "btn_enter");
    game.advance(1);
    tapAndSettle(game, "btn_func10052");
    if (game.isOpen(UI::ActivityBeautyBattleGreetLSHYView)) tapAndSettle(game, "btn_enter");
    if (game.isOpen(UI::ActivityBeautyBattleStrategyLSHYView)) tapAndSettle(game, "btn_close");
}

/// The final's editor, and the best free heroes in each of its teams.
inline void fillLineUps(TestGame& game) {
    for (int tab = 2; tab <= 4; ++tab) {
        tapAndSettle(game, fmt::format("sc_tab{}", tab));
        tapAndSettle(game, "btn_onekey");
    }
}

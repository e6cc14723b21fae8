#pragma once

#include "package/champion/ChampionScreens.h"
#include "support/Steps.h"

/// The championship's hall, after these commands of the game master.
inline void openHall(TestGame& game, ChampionDefine::HallTab tab = ChampionDefine::HallTab::MyMatch,
                     const std::vector<std::string>& commands = {}) {
    for (const std::string& command : commands) runCommand(game, "champion " + command);
    Game().UI.closeUI(UI::ActivitySignView);
    game.advance(3);
    Game().UI.openUI(UI::ChampionMatchView, {tab});
    game.settle();
}

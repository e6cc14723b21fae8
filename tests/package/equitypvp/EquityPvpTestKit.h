#pragma once

#include "package/equitypvp/EquityPVPController.h"
#include "package/equitypvp/EquityPVPProtocol.h"
#include "package/equitypvp/EquityPVPScreens.h"
#include "package/equitypvp/model/EquityPVPModel.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationProtocol.h"
#include "package/formation/FormationScreens.h"
#include "standin/Server.h"
#include "support/Steps.h"

namespace equitytest {

using namespace EquityPVPDefine;

inline EquityPVPController& controller() {
    return EquityPVPController::get();
}
inline EquityPVPModel& contest() {
    return controller().getModel();
}

/// The sample player, in the season of the contest.
inline const TestOptions kSeason{.season = standin::Season::Contests};

inline void openContest(TestGame& game) {
    controller().openEquityPvpView();
    game.settle();
}

/// Puts the player into another dan.
inline void reach(TestGame& game, int dan, Amount score, int challenges = 3, int purchases = 2) {
    game.push(SC_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO{dan, score, challenges, purchases, {{dan, 80}}, 1});
    game.settle();
}

/// Fills every defence team by the one-key button, from the contest's screen.
inline void setDefence(TestGame& game, int teams) {
    tapAndSettle(game, "btn_format");
    for (int team = 1; team <= teams; ++team) {
        tapAndSettle(game, "btn_onekey");
        tapAndSettle(game, team < teams ? "btn_next" : "btn_save");
    }
}

/// What the server saves for the player's attack teams.
inline ServerFormation teamOf(Formation_Type type, const std::vector<int>& tids) {
    ServerFormation lineUp{.type = type, .formation_id = 1};
    constexpr std::array kCells{2, 4, 5, 6, 8, 11};
    for (std::size_t place = 0; place < tids.size(); ++place)
        lineUp.list.push_back({kCells.at(place), HeroId(std::to_string(tids[place])), PlayerId("1")});
    return lineUp;
}

}  // namespace equitytest

#include "package/teamarena/TeamArenaController.h"

#include "core/NotBuilt.h"
#include "package/teamarena/TeamArenaEvents.h"

void TeamArenaController::reqJoinTeam(const ArenaTeamId&) {
    notBuiltOpener("teamarena");
}

void TeamArenaController::openTeamArenaView() {
    notBuiltOpener("teamarena");
}

std::optional<FeatureState> TeamArenaController::getTeamArenaState() const {
    return notBuilt<std::optional<FeatureState>>("teamarena");
}

void TeamArenaController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GoToTeamArenaShop, [] { notBuiltOpener("teamarena"); });
}

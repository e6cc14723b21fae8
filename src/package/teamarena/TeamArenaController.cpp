#include "package/teamarena/TeamArenaController.h"

#include "core/NotBuilt.h"

void TeamArenaController::openTeamArenaView() {
    notBuiltOpener("teamarena");
}

std::optional<FeatureState> TeamArenaController::getTeamArenaState() const {
    return notBuilt<std::optional<FeatureState>>("teamarena");
}

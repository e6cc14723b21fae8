#include "package/teamarena/TeamArenaController.h"

#include "core/NotBuilt.h"

void TeamArenaController::openTeamArenaView() {
    notBuiltOpener("teamarena");
}

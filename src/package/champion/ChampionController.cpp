#include "package/champion/ChampionController.h"

#include "core/NotBuilt.h"

void ChampionController::openArenaChampionMatchView() {
    notBuiltOpener("champion");
}

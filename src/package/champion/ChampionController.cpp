#include "package/champion/ChampionController.h"

#include "core/NotBuilt.h"

void ChampionController::openArenaChampionMatchView() {
    notBuiltOpener("champion");
}

std::optional<FeatureState> ChampionController::getChampionState() const {
    return notBuilt<std::optional<FeatureState>>("champion");
}

void ChampionController::openChampionReportView(const ChampionReport&) {
    notBuiltOpener("champion");
}

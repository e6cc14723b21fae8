#include "package/dup/DupController.h"

#include "core/NotBuilt.h"

void DupController::openDailyDupView(std::optional<DailyDupType>) {
    notBuiltOpener("dup");
}

void DupController::openEndlessView(bool) {
    notBuiltOpener("dup");
}

void DupController::openHeroExpeditionView() {
    notBuiltOpener("dup");
}

void DupController::openStarRiverDupView() {
    notBuiltOpener("dup");
}

void DupController::openTrialTower() {
    notBuiltOpener("dup");
}

void DupController::openTowerWarKey() {
    notBuiltOpener("dup");
}

void DupController::openHightTowerView() {
    notBuiltOpener("dup");
}

void DupController::openHightTowerWarKey() {
    notBuiltOpener("dup");
}

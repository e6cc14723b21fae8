#include "core/NotBuilt.h"
#include "package/dup/DupController.h"

bool DupController::isTrialTowerViewOpen() const {
    return notBuilt<bool>("dup");
}

void DupController::openTrialTower() {
    notBuiltOpener("dup");
}

void DupController::openTowerWarKey() {
    notBuiltOpener("dup");
}

void DupController::openTowerAwardView() {
    notBuiltOpener("dup");
}

void DupController::openHightTowerView() {
    notBuiltOpener("dup");
}

void DupController::openHightTowerWarKey() {
    notBuiltOpener("dup");
}

void DupController::openHightTowerBattleSuccView(const BattleResult&) {
    notBuiltOpener("dup");
}

void DupController::openHightTowerChallengeSuccView(const BattleResult&) {
    notBuiltOpener("dup");
}

void DupController::openHightTowerChallengeFailView(const BattleResult&) {
    notBuiltOpener("dup");
}

/*
 * Forwards the tower entry points of DupController to the shared not-built helpers, all with the
 * key "tower". No model data is read or changed here.
 */
#include "core/NotBuilt.h"
#include "package/dup/DupController.h"

bool DupController::isTrialTowerViewOpen() const {
    return notBuilt<bool>("tower");
}

void DupController::openTrialTower() {
    notBuiltOpener("tower");
}

void DupController::openTowerWarKey() {
    notBuiltOpener("tower");
}

void DupController::openTowerAwardView() {
    notBuiltOpener("tower");
}

void DupController::openHightTowerView() {
    notBuiltOpener("tower");
}

void DupController::openHightTowerWarKey() {
    notBuiltOpener("tower");
}

// The result parameter has no name because the body doesn't read it, as in the two challenge views
// below.
void DupController::openHightTowerBattleSuccView(const BattleResult&) {
    notBuiltOpener("tower");
}

void DupController::openHightTowerChallengeSuccView(const BattleResult&) {
    notBuiltOpener("tower");
}

void DupController::openHightTowerChallengeFailView(const BattleResult&) {
    notBuiltOpener("tower");
}

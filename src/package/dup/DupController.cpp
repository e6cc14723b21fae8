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

void DupController::openDamageBattleSuccView(const BattleResult&) {
    notBuiltOpener("dup");
}

void DupController::openTempleBattleSuccView(const BattleResult&) {
    notBuiltOpener("dup");
}

void DupController::openTowerBattleSuccView(const BattleResult&) {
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

void DupController::openEndlessBattleSuccView(const BattleResult&, std::optional<BATTLE_TYPE>) {
    notBuiltOpener("dup");
}

void DupController::openJzFightBattleSuccView(const BattleResult&, const std::vector<ServerItem>&) {
    notBuiltOpener("dup");
}

void DupController::openTowerAwardView() {
    notBuiltOpener("dup");
}

bool DupController::isDupViewOpen() const {
    return notBuilt<bool>("dup");
}

void DupController::closeDupView() {
    notBuilt("dup");
}

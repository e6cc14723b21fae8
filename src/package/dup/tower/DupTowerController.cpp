#include "package/dup/tower/DupTowerController.h"

#include "core/NotBuilt.h"
#include "core/config/ConfigManager.h"
#include "package/battle/model/BattleDefine.h"
#include "package/dup/DupBattles.h"
#include "package/dup/model/DupStates.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/dup/tower/model/vo/HightTowerVo.h"
#include "package/dup/tower/model/vo/TrialTowerVo.h"

namespace {
constexpr ParamId<int> kFloorsForHighTower{277};
}

bool DupTowerController::isTrialTowerViewOpen() const {
    return notBuilt<bool>("tower");
}

void DupTowerController::openTrialTower() {
    notBuiltOpener("tower");
}

void DupTowerController::openTowerWarKey() {
    notBuiltOpener("tower");
}

void DupTowerController::openTowerAwardView() {
    notBuiltOpener("tower");
}

void DupTowerController::openHightTowerView() {
    notBuiltOpener("tower");
}

void DupTowerController::openHightTowerWarKey() {
    notBuiltOpener("tower");
}

void DupTowerController::openHightTowerBattleSuccView(const BattleResult&) {
    notBuiltOpener("tower");
}

void DupTowerController::openHightTowerChallengeSuccView(const BattleResult&) {
    notBuiltOpener("tower");
}

void DupTowerController::openHightTowerChallengeFailView(const BattleResult&) {
    notBuiltOpener("tower");
}

std::optional<FeatureState> DupTowerController::getTrialTowerState(int tower) const {
    if (tower == 1) {
        const Ref<TrialTowerVo> trial = getModel().getTrialTower();
        if (!trial) return std::nullopt;
        return DupStates::ofTower({trial->getFightTimes(), trial->getBuyTimes()},
                                  DupBattles::isRunning(BATTLE_TYPE::TowerDup));
    }
    const Ref<HightTowerVo> high = getModel().getHightTowerVo();
    if (!high) return std::nullopt;
    return DupStates::ofTower({high->getTimes(), high->getBuyTimes()}, DupBattles::isRunning(BATTLE_TYPE::HightTower));
}

bool DupTowerController::isShowHightTower() const {
    return ConfigManager::getSystemParam(kFloorsForHighTower) <= getModel().getTrialTowerCurLv() - 1;
}

/*
 * Holds the state of both towers and derives the red dots and the wait between challenges from it.
 */
#include "package/dup/tower/model/DupTowerModel.h"

#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"

namespace {
constexpr Seconds kChallengePause = 10;
}

void DupTowerModel::resetData() {
    _trialTower = {};
    _hightTower = {};
    _challengeTime.reset();
}

bool DupTowerModel::getTrialTowerRedDoc() const {
    // While the trial tower is closed, this also hides whatever waits in the high tower.
    if (!FuncOpenController::get().isFuncOpen(Func_ID_TrialTower)) return false;
    return _trialTower.getTimes() > 0 || _trialTower.hasAward() || _trialTower.checkCourseRedDoc() ||
           getHightTowerEnterBtnRed();
}

bool DupTowerModel::getHightTowerEnterBtnRed() const {
    return _hightTower.getTimes() > 0 || _hightTower.hasAward() || _hightTower.checkCourseRedDoc();
}

void DupTowerModel::updateHightTowerChallengeTime() {
    _challengeTime = serverTime();
}

bool DupTowerModel::isCanChallengeHightTower() const {
    // Without a recorded fight there is no wait. After one at second 100, 109 is too early and 110
    // is allowed.
    return !_challengeTime || serverTime() - *_challengeTime >= kChallengePause;
}

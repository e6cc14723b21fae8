#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

struct BattleResult;
class DupTowerModel;

/// The entry point of the trial tower and the high tower.
class DupTowerController : public Controller<DupTowerController, DupTowerModel> {
public:
    void openTrialTower();
    bool isTrialTowerViewOpen() const;
    void openTowerWarKey();
    void openTowerAwardView();
    void openHightTowerView();
    void openHightTowerWarKey();
    void openHightTowerBattleSuccView(const BattleResult& result);
    void openHightTowerChallengeSuccView(const BattleResult& result);
    void openHightTowerChallengeFailView(const BattleResult& result);

    /// For the task guide: 1 is the trial tower, any other value the high tower. A tower that the server has not
    /// reported has no state.
    std::optional<FeatureState> getTrialTowerState(int tower) const;
    bool isShowHightTower() const;
};

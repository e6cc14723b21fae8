#pragma once

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/dup/tower/model/vo/HightTowerVo.h"
#include "package/dup/tower/model/vo/TrialTowerVo.h"

/// The player's progress in both towers, and what depends on either.
class DupTowerModel : public BaseModel {
public:
    void resetData();

    TrialTowerVo& getTrialTower() { return _trialTower; }
    HightTowerVo& getHightTowerVo() { return _hightTower; }
    int getTrialTowerCurLv() const { return _trialTower.getCurFloor(); }

    /// Of the city's tower.
    bool getTrialTowerRedDoc() const;
    /// Of the way from there to the high tower.
    bool getHightTowerEnterBtnRed() const;

    /// After a fight against the master of a floor the player has to wait.
    void updateHightTowerChallengeTime();
    bool isCanChallengeHightTower() const;

private:
    TrialTowerVo _trialTower;
    HightTowerVo _hightTower;
    std::optional<Timestamp> _challengeTime;
};

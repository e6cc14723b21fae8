#pragma once

#include "package/battle/view/BattleFailView.h"
#include "package/dup/tower/DupTowerScreens.h"

/// The victory on a floor, with the stars that it earned.
class HightTowerBattleSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/advance_tower_battle_succ.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);
};

/// The player has taken a floor from its master.
class HightTowerChallengeSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/hight_tower_challengeSucc.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);
};

class HightTowerChallengeFailView : public BattleFailView {
public:
    explicit HightTowerChallengeFailView(const ViewInit& init);
    void active(const BattleResult& result);
};

#pragma once

#include "package/common/GameTypes.h"

/// The player's progress in the trial tower.
class TrialTowerVo {
public:
    int getCurFloor() const;
    int getFightTimes() const;
    int getBuyTimes() const;
    /// Whether the extra award of some floor can be claimed.
    bool hasAward() const;
};

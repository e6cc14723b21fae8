#pragma once

#include "package/common/GameTypes.h"

/// The player's progress in the high tower.
class HightTowerVo {
public:
    int getCurFloor() const;
    int getTimes() const;
    int getBuyTimes() const;
};

#pragma once

#include "package/common/GameTypes.h"

/// The player's progress in the high tower.
class HightTowerVo {
public:
    int getCurFloor() const;
    int getTimes() const;
    int getBuyTimes() const;
    int getTotleStarNum() const;
    int getPassStarNumById(int floorId) const;
    /// Whether an award of the war key can be claimed.
    bool checkCourseRedDoc() const;
};

#pragma once

#include "package/common/GameTypes.h"

/// One stage of the heaven dungeon.
class HeavenDupVo {
public:
    /// The text of star condition 1, 2 or 3.
    std::string getConditionStr(int index) const;
};

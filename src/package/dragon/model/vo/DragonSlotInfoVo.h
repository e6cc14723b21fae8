#pragma once

#include "package/common/GameTypes.h"

/// One of the dragon's four slots.
class DragonSlotInfoVo {
public:
    /// 0 when it is empty.
    int getDragonBallTid() const;
};

#pragma once

#include "package/common/GameTypes.h"

/// One kind of dragon ball.
class DragonBallCfgVo {
public:
    int getSkillId() const;
};

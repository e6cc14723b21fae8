#pragma once

#include "package/common/GameTypes.h"

/// The player's progress through the story stages.
class OnHookInfoVo {
public:
    int getCurLevelId() const;
};

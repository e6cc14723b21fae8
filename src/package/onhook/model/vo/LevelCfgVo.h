#pragma once

#include "package/common/GameTypes.h"

/// One story stage.
class LevelCfgVo {
public:
    /// The number of the stage, counted through all chapters.
    int getLevel() const;
    int getMapId() const;
};

#pragma once

#include "core/mvc/BaseModel.h"

/// Answers other features as a world boss that is always closed.
class WorldBossModel : public BaseModel {
public:
    /// 1 or 2 while the boss can be fought.
    int getBossState() const { return 0; }
    bool getHasRedPt() const { return false; }
    bool isShowActivityIcon() const { return false; }
    std::string getAcitivityIconTimeStr() const { return {}; }
};

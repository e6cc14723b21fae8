#pragma once

#include "core/mvc/BaseModel.h"

class DragonBallCfgVo;
class DragonSlotInfoVo;

/// The state and rules of the team dragon and dragon balls.
class DragonModel : public BaseModel {
public:
    /// The player level that opens the dragon.
    int getDragonUnlockLv() const;
    bool isUnlockAllTask() const;

    Ref<DragonSlotInfoVo> getDragonSlotInfoVo(int slot) const;
    Ref<DragonBallCfgVo> getDragonBallCfgVo(int tid) const;
    bool checkIsShowHeroBagRed() const;
};

#pragma once

#include "core/mvc/BaseModel.h"

class HeavenDupVo;

/// The state and rules of the heaven dungeon and its prayer.
class HeavenModel : public BaseModel {
public:
    bool hasPrayRedDot() const;

    Ref<HeavenDupVo> getFightingDupVo(int dupId) const;
};

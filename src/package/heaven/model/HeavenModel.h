#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the heaven dungeon and its prayer.
class HeavenModel : public BaseModel {
public:
    bool hasPrayRedDot() const;
};

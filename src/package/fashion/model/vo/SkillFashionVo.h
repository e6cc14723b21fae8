#pragma once

#include "package/common/GameTypes.h"

/// A skill skin that the player owns.
class SkillFashionVo {
public:
    int getId() const;
    int getLevel() const;
    bool getIsForever() const;
    /// What a spare copy of its item converts into.
    Amount getReturnNum() const;
};

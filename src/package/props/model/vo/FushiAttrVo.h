#pragma once

#include "package/common/GameTypes.h"

/// One attribute of a magic stone, fixed or rolled.
struct FushiAttrVo {
    AttrId type;
    Amount value = 0;
    /// 1 when the server marks the value as the best that it can roll.
    int isMax = 0;
    /// A quality.
    int color = 0;
    FIELDS(type, value, isMax, color)
    bool operator==(const FushiAttrVo&) const = default;
};

#pragma once

#include "package/common/GameTypes.h"

/// A hero skin that the player owns.
class FashionVo {
public:
    int getId() const;
    int getLevel() const;
};

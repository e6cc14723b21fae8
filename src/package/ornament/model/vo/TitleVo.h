#pragma once

#include "package/common/GameTypes.h"

/// One of the player's titles.
class TitleVo {
public:
    int getID() const;
    /// States 1 and 3 grant its attributes.
    int getState() const;
};

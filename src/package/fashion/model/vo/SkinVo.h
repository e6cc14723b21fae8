#pragma once

#include "core/utils/ServerClock.h"
#include "package/common/GameTypes.h"

/// What the two kinds of owned skins have in common.
class SkinVo {
public:
    int getId() const { return _id; }
    int getLevel() const { return _lv; }
    /// When it expires; 0 for never.
    Timestamp getTime() const { return _time; }
    bool getIsForever() const { return _time == 0; }

protected:
    int _id = 0, _lv = 0;
    Timestamp _time = 0;
};

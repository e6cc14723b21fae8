#pragma once

#include "core/NotBuilt.h"
#include "package/common/AttrMap.h"

/// The holy of one camp.
class HeroHolyVo {
public:
    int getState() const { return notBuilt<int>("hero"); }
    AttrMap getAttrList() const { return notBuilt<AttrMap>("hero"); }
};

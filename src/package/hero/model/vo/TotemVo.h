#pragma once

#include "core/NotBuilt.h"
#include "package/common/AttrMap.h"

/// One totem type of the player.
class TotemVo {
public:
    struct Attr {
        int type = 0;
        Amount totolValue = 0;
    };
    std::vector<Attr> getAttrList() const { return notBuilt<std::vector<Attr>>("hero"); }
};

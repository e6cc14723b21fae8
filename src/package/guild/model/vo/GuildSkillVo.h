#pragma once

#include "core/NotBuilt.h"
#include "package/common/AttrMap.h"

/// The guild skill of one job.
class GuildSkillVo {
public:
    AttrMap getAttrValueList() const { return notBuilt<AttrMap>("guild"); }
};

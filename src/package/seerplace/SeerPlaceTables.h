#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

/// What a conversion costs. The rows are a list.
struct HeroChangeCfg {
    /// The hero's camp.
    CAMP id{};
    int star = 0;
    /// In conversion items.
    Amount expend = 0;
    FIELDS(id, star, expend)
};
TABLE(getHeroChangeCfg, "hero_change_config", HeroChangeCfg)

struct SeerTempleGroupCfg {
    TextId desc;
    ItemCounts show_award;
    FIELDS(desc, show_award)
};

/// What a summon card can give; keyed by the card.
struct SeerTempleCfg {
    std::vector<SeerTempleGroupCfg> index;
    FIELDS(index)
};
TABLE(getSeerTempleCfg, "seer_temple_config", SeerTempleCfg)

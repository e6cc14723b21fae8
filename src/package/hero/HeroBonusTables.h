#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// An effect that a skill applies.
struct SkillEffectCfg {
    int round = 0;
    /// Values may be negative.
    AttrValues value_list;
    FIELDS(round, value_list)
};
TABLE(getHeroSkillEffectConfig, "effect_data", SkillEffectCfg)

/// The item that stands for "any hero of this camp and star" in a list of materials.
struct ComposeCfg {
    int camp_type = 0;
    int star = 0;
    ItemTid item;
    FIELDS(camp_type, star, item)
};
TABLE(getComposeConfig, "compose_config", ComposeCfg)

namespace HeroTableRules {

std::optional<int> getAnyHeroItem(int camp, int star);
/// As `getAnyHeroItem`, for the materials of a star-up: from 6 stars on one item serves every camp.
std::optional<int> getStarUpAnyHeroItem(int camp, int star);

}  // namespace HeroTableRules

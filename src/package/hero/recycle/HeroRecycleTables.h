#pragma once

#include "package/hero/HeroGrowthTables.h"

// The terms of giving heroes up. All are lists.

struct HeroResolveCfg {
    CAMP camp_type{};
    int star = 0;
    ItemCounts expend;
    /// How many of the hero's own chips come back.
    int revert = 0;
    ItemCounts awards;
    FIELDS(camp_type, star, expend, revert, awards)
};
TABLE(getHeroResolveCfg, "hero_resolve_config", HeroResolveCfg)

struct HeroDisplaceCfg {
    CAMP camp_type{};
    int star = 0;
    ItemCounts expend;
    /// The count of the first entry is that of the heroes that are spent.
    std::vector<FixedHeroNeed> fixed_hero;
    FIELDS(camp_type, star, expend, fixed_hero)
};
TABLE(getHeroDisplaceCfg, "hero_displace_config", HeroDisplaceCfg)

struct HeroBackCfg {
    CAMP camp_type{};
    int star = 0;
    ItemCounts expend;
    FIELDS(camp_type, star, expend)
};
TABLE(getHeroBackConfig, "hero_star_back_config", HeroBackCfg)

/// The row of a camp and star; tests false when there is none.
namespace HeroRecycleRules {

ConfigRow<HeroResolveCfg> getResolveCfg(CAMP camp, int star);
ConfigRow<HeroDisplaceCfg> getDisplaceCfg(CAMP camp, int star);
ConfigRow<HeroBackCfg> getHeroBackCfg(CAMP camp, int star);

}  // namespace HeroRecycleRules

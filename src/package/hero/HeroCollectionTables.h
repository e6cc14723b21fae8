#pragma once

#include "package/hero/HeroGrowthTables.h"

// Fusing heroes, handing them in to the catalogue, and giving them up. All are lists.

/// Its materials are those of the star-up from `star`.
struct HeroFuseCfg {
    HeroTid hero_id;
    int star = 0, next_star = 0;
    FIELDS(hero_id, star, next_star)
};
TABLE(getHeroFuseConfig, "hero_fuse_config", HeroFuseCfg)

/// A catalogue at one level, from 0: what it gives, and what the next level takes.
struct HeroCatalogueCfg {
    struct HeroNeed {
        HeroTid hero_tid;
        int hero_star = 0, num = 0;
        FIELDS(hero_tid, hero_star, num)
    };

    int catalogue_id = 0;
    int level = 0;
    /// 0 at the top.
    int next_level = 0;
    int sort = 0, sort1 = 0;
    /// Empty, or `[[year, month, day], [hour, minute, second]]` in local time.
    std::vector<std::vector<int>> open_time;
    /// 0 for none.
    int pre_catalogue_id = 0, next_catalogue_id = 0;
    std::vector<HeroNeed> fixed_hero;
    ItemCounts cost_item;
    AttrValues attribute_list;
    FIELDS(catalogue_id, level, next_level, sort, sort1, open_time, pre_catalogue_id, next_catalogue_id, fixed_hero,
           cost_item, attribute_list)
};
TABLE(getHeroCatalogueConfig, "god_hero_catalogue_config", HeroCatalogueCfg)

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

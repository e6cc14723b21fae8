#pragma once

#include "package/hero/HeroGrowthTables.h"

// The holy of a camp, and the catalogue that heroes are handed in to.

struct HolyLevelCfg {
    AttrValues holy_att;
    /// Gained for every `add_exp` of experience within the level.
    AttrValues add_att;
    Amount add_exp = 0;
    /// The experience that fills the level.
    Amount total_exp = 0;
    ItemCounts upgrade_expend;
    /// The sworn-hall level needed to go on.
    int gathering_lv = 0;
    FIELDS(holy_att, add_att, add_exp, total_exp, upgrade_expend, gathering_lv)
};

/// What a step gives, and what reaching it takes.
struct HolyStepCfg {
    AttrValues holy_att;
    ItemCounts upgrade_expend;
    std::vector<OtherHeroNeed> step_hero;
    int holy_lev = 0, limit_player_lvl = 0;
    TextId step_desc;
    /// A skill icon.
    int icon = 0;
    FIELDS(holy_att, upgrade_expend, step_hero, holy_lev, limit_player_lvl, step_desc, icon)
};

/// Keyed by camp.
struct HolyCfg {
    TextId name, lock_desc, desc, biography;
    int icon = 0;
    /// The first entry counts.
    std::vector<OtherHeroNeed> lock_hero;
    /// By level, from 0.
    std::map<int, HolyLevelCfg> holy_lv;
    /// Begins with step 1.
    std::vector<HolyStepCfg> holy_step;
    FIELDS(name, lock_desc, desc, biography, icon, lock_hero, holy_lv, holy_step)
};
TABLE(getHeroHolyCfg, "holy_config", HolyCfg)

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

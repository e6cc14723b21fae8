#pragma once

#include "package/hero/HeroTables.h"

// Totems, war flags and vice generals.

struct TotemLevelCfg {
    int step = 0, lv = 0;
    /// The gain of this row.
    AttrValues attr;
    /// The cost of the next.
    ItemCounts expend;
    FIELDS(step, lv, attr, expend)
};

/// Keyed by totem type.
struct TotemCfg {
    struct Effect {
        /// The skill that describes it.
        SkillKey value;
        FIELDS(value)
    };

    TextId name, lock_desc, des;
    int icon = 0;
    /// One for each step.
    std::vector<Effect> effect_list;
    /// In the order of growth.
    std::vector<TotemLevelCfg> totem_attribute;
    FIELDS(name, lock_desc, des, icon, effect_list, totem_attribute)
};
TABLE(getTotemConfig, "totem_type_config", TotemCfg)

struct FlagCostCfg {
    ItemTid item;
    Amount num = 0;
    FIELDS(item, num)
};

struct FlagLevelCfg {
    int lv = 0;
    /// The gain of this level.
    AttrValues attr;
    /// The cost of the next.
    std::vector<FlagCostCfg> up_cost;
    FIELDS(lv, attr, up_cost)
};

/// An attribute that a wash can give.
struct FlagRollCfg {
    AttrId type;
    Amount min_value = 0, max_value = 0;
    FIELDS(type, min_value, max_value)
};

/// Keyed by the flag's item template.
struct FlagCfg {
    /// Of the national war; 0 for none.
    int season = 0;
    TextId season_dec;
    /// In level order.
    std::vector<FlagLevelCfg> base_attr;
    std::vector<FlagRollCfg> rand_attr;
    std::vector<FlagCostCfg> wash_cost;
    FIELDS(season, season_dec, base_attr, rand_attr, wash_cost)
};
TABLE(getFlagConfig, "war_flag_config", FlagCfg)

struct ViceLevelCfg {
    ItemCounts level_up_cost;
    AttrValues attr;
    SkillKey skill;
    /// 0 at the top.
    int next_lv = 0;
    FIELDS(level_up_cost, attr, skill, next_lv)
};

/// Keyed by the vice general's item template.
struct ViceCfg {
    CAMP camp_type{};
    std::map<int, ViceLevelCfg> level_up;
    FIELDS(camp_type, level_up)
};
TABLE(getViceHeroCfg, "vice_hero_config", ViceCfg)

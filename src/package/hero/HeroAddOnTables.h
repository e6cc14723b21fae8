#pragma once

#include "package/hero/HeroGrowthTables.h"

// The holy of a camp, totems, war flags, vice generals and level bosses.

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

/// A boss that guards a level cap; keyed in fighting order.
struct LevelBossCfg {
    struct Condition {
        /// 1: `value` lists [count, lowest star]. 2: it lists [1 job or 2 camp, which, count].
        int condition = 0;
        std::vector<std::vector<int>> value;
        TextId tips;
        FIELDS(condition, value, tips)
    };

    /// The player level at which it can be fought, and the one that beating it allows.
    int lv = 0, lv_up = 0;
    HeroModelKey boss_show;
    /// A monster group for each team that the player fields.
    std::vector<int> boss_id;
    ItemCounts award;
    std::vector<Condition> condition_list;
    FIELDS(lv, lv_up, boss_show, boss_id, award, condition_list)
};
TABLE(getLevelBossCfg, "lv_boss_config", LevelBossCfg)

#pragma once

#include "core/config/ConfigManager.h"
#include "package/common/CommonRows.h"

/// A seat, keyed from 1.
struct SwornSeatCfg {
    /// The first entry counts.
    ItemCounts buy_cost;
    FIELDS(buy_cost)
};
TABLE(getGatheringHallCfg, "gathering_hall_config", SwornSeatCfg)

/// A level of the hall, keyed from 0, and the way to the next one.
struct SwornLevelCfg {
    struct Unlock {
        TextId name;
        LinkKey link_id;
        FIELDS(name, link_id)
    };

    /// 0 when the level is raised directly.
    Amount total_exp = 0;
    /// What one step of experience adds and costs.
    Amount add_exp = 0;
    ItemCounts add_exp_cost, up_lv_cost;
    /// Of each step of experience, for every hero.
    AttrValues gathering_att;
    /// Of the completed level, for heroes above their ordinary highest level.
    AttrValues gathering_hero_att;
    std::vector<Unlock> function_unlock;
    FIELDS(total_exp, add_exp, add_exp_cost, up_lv_cost, gathering_att, gathering_hero_att, function_unlock)

    /// Whether the next step raises the level.
    bool isLevelUp(Amount exp) const { return total_exp == 0 || exp == total_exp; }
    const ItemCounts& getCost(Amount exp) const { return isLevelUp(exp) ? up_lv_cost : add_exp_cost; }
    Amount getSteps(Amount exp) const { return add_exp > 0 ? exp / add_exp : 0; }
};
TABLE(getGatheringHallUpCfg, "gathering_hall_up_config", SwornLevelCfg)

/// A science skill, keyed by job.
struct ScienceSkillCfg {
    /// The attributes that its steps raise in turn.
    std::vector<AttrId> skill;
    FIELDS(skill)
};
TABLE(getScienceSkillProfessionCfg, "science_skill_profession_config", ScienceSkillCfg)

TABLE(getScienceSkillCfg, "science_skill_config", AttrStepCfg)

/// Keyed by the count of steps that it reaches.
struct ScienceStepCfg {
    ItemCounts cost;
    /// The display level of the hall that it needs.
    int gathering_hall_up = 0;
    FIELDS(cost, gathering_hall_up)
};
TABLE(getScienceSkillUpCfg, "science_skill_up_config", ScienceStepCfg)

/// The recast of a gem, keyed by its quality.
struct GemRecastCfg {
    ItemCounts cost;
    FIELDS(cost)
};
TABLE(getGemRecastCfg, "gem_recast", GemRecastCfg)

/// A break hero of that star raises the hall's highest level.
struct BreakHeroRule {
    int star = 0;
    int levels = 0;
    FIELDS(star, levels)
};
/// Ascending. The first is the least that counts, and the last the most that one template gives.
inline constexpr ParamId<std::vector<BreakHeroRule>> kBreakHeroRules{377};
/// The most that all of them give.
inline constexpr ParamId<int> kMaxBreakLevel{495};

/// What the player's own level adds, ascending. The last that he has reached counts.
struct LevelBonus {
    int playerLevel = 0, levels = 0;
    FIELDS(playerLevel, levels)
};
inline constexpr ParamId<std::vector<LevelBonus>> kLevelBonuses{492};

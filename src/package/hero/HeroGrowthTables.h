#pragma once

#include "package/hero/HeroTables.h"

// Levels, steps, stars and destiny: what each gives and costs. All but the destiny tables are lists.

struct HeroLevelCfg {
    int next_level = 0;
    ItemCounts cost;
    FIELDS(next_level, cost)
};
TABLE(getHeroLevelConfig, "hero_level_config", HeroLevelCfg)

struct HeroMaxLevelCfg {
    int star = 0, step = 0, max_level = 0;
    FIELDS(star, step, max_level)
};
TABLE(getHeroMaxLevelConfig, "hero_max_level_config", HeroMaxLevelCfg)

struct HeroStepCfg {
    int step = 0;
    /// The first entry counts.
    std::vector<HeroGrowthCfg> attribute;
    /// Of the step-up from this step.
    ItemCounts cost;
    FIELDS(step, attribute, cost)
};
TABLE(getHeroStepConfig, "hero_step_config", HeroStepCfg)

/// Row k describes star k.
struct HeroMaxStepCfg {
    int star = 0;
    int max_step = 0;
    /// The first entry counts.
    std::vector<HeroGrowthCfg> attribute;
    /// Not 0 when a talent slot opens at this star.
    int active_talent = 0;
    /// Either level unlocks the star.
    int limit_world_lvl = 0, limit_player_lvl = 0;
    /// When the locked star-up is shown already: empty, or [star, count of such heroes, player level (optional)].
    std::vector<int> exhibition;
    TextId upstar_des;
    FIELDS(star, max_step, attribute, active_talent, limit_world_lvl, limit_player_lvl, exhibition, upstar_des)
};
TABLE(getHeroMaxStepConfig, "hero_max_step_config", HeroMaxStepCfg)

/// Heroes of one template as material.
struct FixedHeroNeed {
    HeroTid tid;
    int star = 0, count = 0;
    FIELDS(tid, star, count)
};

/// Heroes of a camp as material.
struct OtherHeroNeed {
    int star = 0;
    CAMP camp{};
    int count = 0;
    FIELDS(star, camp, count)
};

/// What the star-up of a template from `star` consumes.
struct HeroStarCfg {
    HeroTid hero_id;
    int star = 0;
    std::vector<FixedHeroNeed> fixed_hero;
    std::vector<OtherHeroNeed> other_hero;
    ItemCounts cost, cost_other;
    FIELDS(hero_id, star, fixed_hero, other_hero, cost, cost_other)
};
TABLE(getHeroStarConfig, "hero_star_config", HeroStarCfg)

/// The star and step at which the skill of position `skill` reaches `level`; level 1 unlocks it.
struct SkillPromotionCfg {
    int skill = 0, level = 0, star = 0, step = 0;
    FIELDS(skill, level, star, step)
};
TABLE(getHeroSkillPromotionConfig, "skill_promotion_data", SkillPromotionCfg)

/// Keyed by template; only heroes with a destiny have a row.
struct HeroDestinyCfg {
    struct Stage {
        std::vector<SkillKey> skills;
        FIELDS(skills)
    };

    /// The skills in force from each destiny level on.
    std::map<int, Stage> skill;
    FIELDS(skill)
};
TABLE(getHeroDestinyCfg, "hero_destiny_config", HeroDestinyCfg)

/// Keyed by destiny level, from 0.
struct HeroDestinyLvCfg {
    AttrValues attribute;
    int next_lvl = 0;
    ItemCounts cost;
    FIELDS(attribute, next_lvl, cost)
};
TABLE(getHeroDestinyLvCfg, "hero_destiny_lvl_config", HeroDestinyLvCfg)

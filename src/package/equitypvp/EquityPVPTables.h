#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"
#include "package/hero/HeroTables.h"

/// A dan of the fair-rule contest, and what it fixes for everybody in it.
struct EquityDanCfg {
    struct FirstReward {
        ItemCounts awards;
        FIELDS(awards)
    };

    int id = 0;
    /// Its group, from 1 to 6.
    int step = 1;
    TextId name;
    /// The scores that belong to it.
    Amount dan_exp = 0, max_score = 0;
    int hero_star = 5;
    int team_num = 1;
    int artifact_lvl = 0, artifact_refine_lv = 0, artifact_skill_lv = 0;
    /// 0 above the highest.
    int next_id = 0;
    /// For who first reaches it. The server says which of them the player gets.
    std::vector<FirstReward> first_reward;
    FIELDS(id, step, name, dan_exp, max_score, hero_star, team_num, artifact_lvl, artifact_refine_lv, artifact_skill_lv,
           next_id, first_reward)
};
TABLE(getEquityPvpCfg, "people_competition_dan_config", EquityDanCfg)

/// The talents of a template, by position.
struct EquityHeroSkillsCfg {
    struct Skill {
        SkillKey skill_id;
        FIELDS(skill_id)
    };
    std::vector<Skill> skill;
    FIELDS(skill)
};
TABLE(getEquityPvpSkillList, "people_competition_hero_config", EquityHeroSkillsCfg)

/// The level of the talent at a position, for heroes of a star.
struct EquityHeroStarCfg {
    int star = 0, pos = 0, skill_lvl = 0;
    FIELDS(star, pos, skill_lvl)
};
TABLE(getEquityPvpHeroStarCfg, "people_competition_hero_star_config", EquityHeroStarCfg)

/// What a season pays, by the place in percent of all players.
struct EquityAwardCfg {
    int min = 0, max = 0;
    ItemCounts award;
    FIELDS(min, max, award)
};
TABLE(getEquityPvpAwardCfg, "people_competition_award_config", EquityAwardCfg)

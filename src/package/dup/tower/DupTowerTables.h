#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/Course.h"
#include "package/dup/StarConditions.h"

/// A floor of the trial tower. The floors run from 1 without a gap.
struct TowerCfg {
    ItemCounts first_awards;
    /// Of each later clear.
    ItemCounts awards;
    /// Claimed once, apart from the others; most floors have none.
    ItemCounts extra_awards;
    RowKey<"hero_data"> BOSS;
    Amount power = 0;
    FIELDS(first_awards, awards, extra_awards, BOSS, power)
};
TABLE(getTowerCfg, "tower_config", TowerCfg)

struct HightTowerCfg {
    ItemCounts first_awards;
    /// Of every victory.
    ItemCounts awards;
    RowKey<"hero_model"> BOSS;
    Amount power = 0;
    /// A single record.
    std::vector<StarConditionsCfg> cond_list;
    FIELDS(first_awards, awards, BOSS, power, cond_list)

    std::array<StarCondition, 3> getConditions() const {
        return cond_list.empty() ? std::array<StarCondition, 3>{} : cond_list.front().list();
    }
};
TABLE(getHightTowerCfg, "high_tower_config", HightTowerCfg)

struct TowerTierCfg {
    /// The floors to be cleared.
    int num_customs = 0;
    ItemCounts awards;
    FIELDS(num_customs, awards)

    operator CourseTier() const { return {num_customs, awards}; }
};

/// The paid course of the trial tower; row 1 is the only one, as in the next.
struct TowerCourseCfg {
    ItemCounts purchase_award, summary_unlock_award;
    std::vector<TowerTierCfg> unlock_award;
    FIELDS(purchase_award, summary_unlock_award, unlock_award)
};
TABLE(getTowerCourseCfg, "tower_course_config", TowerCourseCfg)

struct HightTowerCourseCfg {
    ItemCounts purchase_award, summary_unlock_award;
    std::vector<StarTierCfg> unlock_award;
    FIELDS(purchase_award, summary_unlock_award, unlock_award)
};
TABLE(getHightTowerCourseCfg, "purgatorytower_course_config", HightTowerCourseCfg)

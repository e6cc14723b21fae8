#pragma once

#include "package/formation/FormationTables.h"

/// The bonuses of one camp, or of all five together, and how far a group of heroes gets in them.
struct CampBonusGroup {
    int quality = 0;
    /// The row reached, from 1; 0 for none.
    int level = 0;
    /// By the heroes that they take.
    std::vector<FormationQualityCfg> rows;

    bool isActive(int rowIndex) const;
};

/// The highest level first. Substitutes do not count.
std::vector<CampBonusGroup> getCampBonusGroups(const std::vector<Ref<HeroVo>>& heroes);

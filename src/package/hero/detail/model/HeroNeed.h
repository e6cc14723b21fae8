#pragma once

#include "package/hero/model/vo/HeroVo.h"

/// The heroes of one kind that a growth consumes: of a template, or any of a camp.
struct HeroNeed {
    /// 0 for any hero of the camp.
    int tid = 0;
    CAMP camp = CAMP::Any;
    int star = 0, count = 0;

    bool isFixed() const { return tid != 0; }
    /// The owned heroes that fit.
    HeroList getHeroes(const std::vector<HeroId>& excluded = {}) const;
};

/// Those of a template come first.
std::vector<HeroNeed> getHeroNeeds(const HeroStarCfg& materials);

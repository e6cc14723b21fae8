/*
 * Turns the material lists of a star row into needs, and a need into the owned heroes that satisfy
 * it.
 */
#include "package/hero/detail/model/HeroNeed.h"

#include "package/hero/HeroGrowthTables.h"
#include "package/hero/Roster.h"

HeroList HeroNeed::getHeroes(const std::vector<HeroId>& excluded) const {
    return isFixed() ? roster().getHeroListByTidStar(tid, star, excluded)
                     : roster().getHeroListByStarCamp(star, camp, excluded);
}

std::vector<HeroNeed> getHeroNeeds(const HeroStarCfg& materials) {
    std::vector<HeroNeed> needs;
    for (const auto& [tid, star, count] : materials.fixed_hero)
        needs.push_back({.tid = tid, .star = star, .count = count});
    // tid stays 0 here, so isFixed() is false and getHeroes searches by star and camp.
    for (const auto& [star, camp, count] : materials.other_hero)
        needs.push_back({.camp = camp, .star = star, .count = count});
    return needs;
}

/*
 * Answers what a hero's next level, step or star costs, how far each may go, and whether the
 * player can take it now. Costs are read from config rows and summed by item, then compared with
 * the player's holdings. The three calCanUp functions find the hero by id, test its limits before
 * its costs, and answer false when there is no such hero. The skill and talent lookups at the end
 * search the same family of config tables.
 */
#include "base/Ranges.h"
#include "package/common/Amounts.h"
#include "package/common/Holdings.h"
#include "package/global/KingData.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroVo.h"

namespace HeroCalculate {
namespace {

/// Higher stars share this one's level limits.
constexpr int kLastLimitedStar = 13;

void addCost(Cost& total, const ItemCounts& more) {
    for (const auto& [tid, num] : more) total[tid] += num;
}

void addCostOfLevel(Cost& total, int level) {
    // A row is matched by the level it leads to, so the cost found is that of reaching `level`,
    // not of leaving it.
    const auto isIt = [level](const HeroLevelCfg& row) { return row.next_level == level; };
    if (const auto row = ConfigManager::getHeroLevelConfig().findIf(isIt)) addCost(total, row->cost);
}

/// Sets the first `count` free candidates aside; false when there are fewer.
bool reserve(HeroList& reserved, const HeroList& candidates, int count) {
    for (const Ref<HeroVo>& candidate : candidates)
        if (count > 0 && insertUnique(reserved, candidate)) --count;
    return count <= 0;
}

bool hasStarUpHeroes(const Ref<HeroVo>& hero, const HeroStarCfg& recipe) {
    // The hero itself comes first, so that it is never taken as its own material.
    HeroList reserved{hero};
    // Exact heroes are reserved before the looser wishes for a star and camp. The other way round,
    // a loose wish could use up a hero that a fixed one needs.
    for (const auto& [tid, star, count] : recipe.fixed_hero)
        if (!reserve(reserved, roster().getHeroListByTidStar(tid, star), count)) return false;
    for (const auto& [star, camp, count] : recipe.other_hero)
        if (!reserve(reserved, roster().getHeroListByStarCamp(star, camp), count)) return false;
    return true;
}

}  // namespace

ConfigRow<HeroStepCfg> getStepCfgByStep(int step) {
    return ConfigManager::getHeroStepConfig().findIf([step](const HeroStepCfg& row) { return row.step == step; });
}

ConfigRow<HeroMaxStepCfg> getStarCfgByStar(int star) {
    return ConfigManager::getHeroMaxStepConfig().findIf([star](const HeroMaxStepCfg& row) { return row.star == star; });
}

Cost calUpLvRes(int level, int count) {
    Cost cost;
    // From level 10 with a count of 3, this sums the costs of reaching 11, 12 and 13.
    for (int i = 1; i <= count; ++i) addCostOfLevel(cost, level + i);
    return cost;
}

LevelUps calUpLvEnoughResMax(int level, int most) {
    LevelUps affordable;
    while (affordable.count < most) {
        // The next level is tried on a copy, so a level that proves too dear leaves the accepted
        // cost as it was.
        Cost cost = affordable.cost;
        addCostOfLevel(cost, level + affordable.count + 1);
        // The running total is compared, not the single level. With 100 coins and levels at 40, 45
        // and 50, the totals are 40, 85 and 135, so the answer is 2 levels for 85.
        if (std::ranges::any_of(cost, [](const auto& entry) { return entry.second > Holdings::count(entry.first); }))
            break;
        affordable = {affordable.count + 1, std::move(cost)};
    }
    return affordable;
}

Cost calUpStepRes(int step) {
    Cost cost;
    // calCanUpStep passes the present step, so the row of a step holds the price of leaving it.
    if (const auto row = getStepCfgByStep(step)) addCost(cost, row->cost);
    return cost;
}

bool calUpStepResIsEnough(int step) {
    const Cost cost = calUpStepRes(step);
    // An item that the cost does not name reads as 0 and is therefore met.
    return Holdings::count(Holdings::kCoinTid) >= getOr(cost, Holdings::kCoinTid) &&
           Holdings::count(kStepStoneTid) >= getOr(cost, kStepStoneTid);
}

int calMaxStepByStar(int star) {
    const auto row = getStarCfgByStar(star);
    require(row, "hero_max_step_config has not config:{}", star);
    return row->max_step;
}

int calMaxLevelByStarAndStep(int star, std::optional<int> step) {
    if (!step) step = calMaxStepByStar(star);
    const auto row = ConfigManager::getHeroMaxLevelConfig().findIf(
        [&](const HeroMaxLevelCfg& cap) { return cap.star == star && cap.step == *step; });
    require(row, "hero_max_level_config has not config:{},{}", star, *step);
    return row->max_level;
}

StarLimit getUpStarLvLimit(int star) {
    // A star of 15 reads the row of 13. The row is found by its key here, not by its star column
    // as in getStarCfgByStar.
    const auto row = ConfigManager::getHeroMaxStepConfig(std::min(star, kLastLimitedStar));
    return {row->limit_world_lvl, row->limit_player_lvl, row->exhibition};
}

bool calCanUpLv(const HeroId& id) {
    const Ref<HeroVo> hero = findHero(id);
    // One affordable level is enough, so the search stops after the first.
    return hero && hero->getLevel() < hero->getMaxLevel() && calUpLvEnoughResMax(hero->getLevel(), 1).count > 0;
}

bool calCanUpStep(const HeroId& id) {
    const Ref<HeroVo> hero = findHero(id);
    // A step-up needs the level to stand exactly at the present cap and the step to be below its
    // own.
    return hero && hero->getLevel() == hero->getMaxLevel() && hero->getStep() < hero->getMaxStep() &&
           calUpStepResIsEnough(hero->getStep());
}

bool calCanUpStar(const HeroId& id) {
    const Ref<HeroVo> hero = findHero(id);
    // A next star equal to the present one means that there is no higher star to reach.
    if (!hero || hero->getNextStar() == hero->getStar()) return false;
    const StarLimit limit = getUpStarLvLimit(hero->getNextStar());
    const KingData& king = KingData::get();
    // Unlike for the tab of the hero's screen, every world has reached level 0.
    if (king.getWorldLevel() < limit.worldLevel && king.getLevel() < limit.playerLevel) return false;
    const auto recipe = hero->getUpStarResList();
    // Items are checked before heroes, which spares the roster searches when the items fall short.
    return recipe && isCostHeld(recipe->cost, Holdings::count) && isCostHeld(recipe->cost_other, Holdings::count) &&
           hasStarUpHeroes(hero, *recipe);
}

ConfigRow<SkillPromotionCfg> getSkillProm(int position, int level) {
    return ConfigManager::getHeroSkillPromotionConfig().findIf(
        [&](const SkillPromotionCfg& row) { return row.skill == position && row.level == level; });
}

int getNewSkillUnlockIndex(int step) {
    // The row for a skill's level 1 marks the step that opens it; rows of higher levels are
    // upgrades.
    const auto unlock = ConfigManager::getHeroSkillPromotionConfig().findIf(
        [step](const SkillPromotionCfg& row) { return row.step == step && row.level == 1; });
    return unlock ? unlock->skill : 0;
}

std::optional<int> getTalentUnlockStar(int slot) {
    for (const auto star : ConfigManager::getHeroMaxStepConfig())
        if (star->active_talent != 0 && --slot == 0) return star.key();
    return std::nullopt;
}

std::vector<int> getTalentIdList(int level) {
    // A talent id without a skill row is dropped, since its level cannot be known.
    return filtered(ConfigManager::getHeroNatureSkillConfig().keys(), [level](int id) {
        const auto skill = ConfigManager::getHeroSkillConfig(id);
        return skill && skill->level == level;
    });
}

ConfigRow<HeroTalentCfg> getTalentCfg(int talentId) {
    return ConfigManager::getHeroNatureSkillConfig(talentId);
}

}  // namespace HeroCalculate

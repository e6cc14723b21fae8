/*
 * Checks a team against the conditions of a level boss and collects the hint texts of those it
 * fails. Each condition's kind picks the check: star counts, or counts of a job or camp. Both work
 * on the same list of grid heroes, and an unknown kind is passed over.
 */
#include "package/formation/model/LevelBossConditions.h"

#include "base/Ranges.h"
#include "package/formation/model/TeamDraft.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/vein/HeroVeinTables.h"

namespace {

enum ConditionKind { kStars = 1, kJobsAndCamps = 2 };
enum Quality { kJob = 1, kCamp = 2 };
constexpr int kTopStar = 13;

/// `wanted` lists [count, lowest star].
bool hasStars(const HeroList& heroes, std::vector<std::vector<int>> wanted) {
    // The highest star demand goes first, because the heroes it uses up would also pass the lower
    // one.
    sortByDescending(wanted, [](const std::vector<int>& entry) { return atOr(entry, 1); });
    // The heroes that the first entry asks for do not serve the second as well.
    int spoken = 0;
    for (std::size_t index = 0; index < wanted.size(); ++index) {
        const int count = atOr(wanted[index], 0), lowestStar = atOr(wanted[index], 1);
        const auto fits = [lowestStar](const Ref<HeroVo>& hero) {
            return hero->getStar() >= lowestStar && hero->getStar() <= kTopStar;
        };
        // With [1, 8] and [2, 5] and heroes of 8, 6 and 5 stars, the first entry finds 1 of 1. The
        // second finds 3, less the 1 already spoken for, which leaves the 2 it needs.
        const auto found = std::ranges::count_if(heroes, fits) - (index == 1 ? spoken : 0);
        if (found < count) return false;
        if (index == 0) spoken = count;
    }
    return true;
}

/// `wanted` is [a quality, which, count].
bool hasHeroesOf(const HeroList& heroes, const std::vector<int>& wanted) {
    const int quality = atOr(wanted, 0), which = atOr(wanted, 1), count = atOr(wanted, 2);
    if (quality == kJob) return std::ranges::count(heroes, JOB{which}, &HeroVo::getJob) >= count;
    if (quality == kCamp) return std::ranges::count(heroes, CAMP{which}, &HeroVo::getCamp) >= count;
    // An unknown quality asks for nothing and so can't block the team.
    return true;
}

}  // namespace

UnmetConditions checkCondition(const TeamDraft& team, const LevelBossCfg& boss) {
    const HeroList heroes = team.getFieldHeroes();
    UnmetConditions unmet;
    for (const LevelBossCfg::Condition& condition : boss.condition_list) {
        const auto isMet = [&heroes](const std::vector<int>& wanted) { return hasHeroesOf(heroes, wanted); };
        if (condition.condition == kStars && !hasStars(heroes, condition.value)) unmet.star = condition.tips;
        // Every entry must hold, and one hero may serve several, for instance a job and a camp. An
        // empty list is met.
        if (condition.condition == kJobsAndCamps && !std::ranges::all_of(condition.value, isMet))
            unmet.jobOrCamp = condition.tips;
    }
    return unmet;
}

/*
 * Works out what a hero's worn stones earn together from the sum of their levels: attributes, tier
 * titles with their progress, and skills by job.
 */
#include "package/hero/stone/HeroStoneTables.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "package/common/Amounts.h"

namespace {

/// The later tiers give skills instead.
constexpr int kAttributeTiers = 2;
constexpr std::array kTierTitles{TextId{540024}, TextId{540025}, TextId{540026}, TextId{540027}};

}  // namespace

bool StoneArrayRules::isActive(const ArraySuitCfg& tier, int levelSum) {
    return levelSum >= tier.star;
}

AttrValues StoneArrayRules::getAttrs(int levelSum) {
    AttrValues attrs;
    // Tiers add up, so reaching the second keeps the values of the first.
    for (const ArraySuitCfg& tier : ConfigManager::getArraySuitConfig().rows())
        if (tier.id <= kAttributeTiers && isActive(tier, levelSum)) addAttrValues(attrs, tier.key);
    return attrs;
}

std::string StoneArrayRules::getTitle(const ArraySuitCfg& tier, int levelSum) {
    // Progress stops at the goal: for a star of 20, a sum of 25 shows 20 of 20. Ids run from 1 to
    // 4, as id - 1 picks the title.
    return lang(at(kTierTitles, tier.id - 1), std::min(levelSum, tier.star), tier.star);
}

std::optional<int> StoneArrayRules::getJobSkill(const ArraySuitCfg& tier, int job) {
    const ArraySuitSkillCfg* skill = findBy(tier.skill, &ArraySuitSkillCfg::job, job);
    return skill ? std::optional(skill->skill_id) : std::nullopt;
}

#include "package/hero/HeroBonusTables.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "package/common/Amounts.h"

namespace {

constexpr int kAnyCampHeroItem = 29905;
constexpr int kAnyCampFromStar = 6;

/// The later tiers give skills instead.
constexpr int kAttributeTiers = 2;
constexpr std::array kTierTitles{TextId{540024}, TextId{540025}, TextId{540026}, TextId{540027}};

}  // namespace

AttrValues HeroTableRules::getEffectAttrs(std::span<const int> effectIds) {
    AttrValues total;
    for (const int id : effectIds) addAttrValues(total, ConfigManager::getHeroSkillEffectConfig(id)->value_list);
    return total;
}

std::optional<int> HeroTableRules::getAnyHeroItem(int camp, int star) {
    const auto row = ConfigManager::getComposeConfig().findIf(
        [&](const ComposeCfg& each) { return each.camp_type == camp && each.star == star; });
    return row ? std::optional<int>(row->item) : std::nullopt;
}

std::optional<int> HeroTableRules::getStarUpAnyHeroItem(int camp, int star) {
    return star >= kAnyCampFromStar ? kAnyCampHeroItem : getAnyHeroItem(camp, star);
}

bool StoneArrayRules::isActive(const ArraySuitCfg& tier, int levelSum) {
    return levelSum >= tier.star;
}

AttrValues StoneArrayRules::getAttrs(int levelSum) {
    AttrValues attrs;
    for (const ArraySuitCfg& tier : ConfigManager::getArraySuitConfig().rows())
        if (tier.id <= kAttributeTiers && isActive(tier, levelSum)) addAttrValues(attrs, tier.key);
    return attrs;
}

std::string StoneArrayRules::getTitle(const ArraySuitCfg& tier, int levelSum) {
    return lang(at(kTierTitles, tier.id - 1), std::min(levelSum, tier.star), tier.star);
}

std::optional<int> StoneArrayRules::getJobSkill(const ArraySuitCfg& tier, int job) {
    const ArraySuitSkillCfg* skill = findBy(tier.skill, &ArraySuitSkillCfg::job, job);
    return skill ? std::optional(skill->skill_id) : std::nullopt;
}

#include "package/hero/HeroBonusTables.h"

#include "package/common/Amounts.h"

namespace {

constexpr int kAnyCampHeroItem = 29905;
constexpr int kAnyCampFromStar = 6;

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

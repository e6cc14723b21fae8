/*
 * Finds the item that stands for any hero of a camp and star. A star-up at 6 stars yields 29905
 * without searching the table, one at 5 searches.
 */
#include "package/hero/HeroBonusTables.h"

namespace {

constexpr int kAnyCampHeroItem = 29905;
constexpr int kAnyCampFromStar = 6;

}  // namespace

std::optional<int> HeroTableRules::getAnyHeroItem(int camp, int star) {
    const auto row = ConfigManager::getComposeConfig().findIf(
        [&](const ComposeCfg& each) { return each.camp_type == camp && each.star == star; });
    return row ? std::optional<int>(row->item) : std::nullopt;
}

std::optional<int> HeroTableRules::getStarUpAnyHeroItem(int camp, int star) {
    return star >= kAnyCampFromStar ? kAnyCampHeroItem : getAnyHeroItem(camp, star);
}

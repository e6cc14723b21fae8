/*
 * Derives two level limits from the configuration tables on each call and keeps nothing between
 * calls.
 */
#include "package/swornhall/model/SwornHallDefine.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/swornhall/SwornHallTables.h"

namespace SwornHallDefine {

int getHeroLevelCap() {
    // The row with the last key decides, so the table must not be empty.
    const auto levels = ConfigManager::getHeroMaxLevelConfig();
    return levels[levels.keys().back()]->max_level;
}

int getTotalBreakLv() {
    const auto heroes = ConfigManager::getHeroConfig();
    const auto isBreakHero = [](ConfigRow<HeroCfg> hero) { return hero->break_sworn_leve == 1; };
    const auto count = static_cast<int>(std::ranges::count_if(heroes, isBreakHero));
    const std::vector<BreakHeroRule> rules = ConfigManager::getSystemParam(kBreakHeroRules);
    // Each break hero counts at the last rule: 4 levels with 30 heroes make 120, which a maximum
    // of 100 cuts to 100.
    return std::min(rules.back().levels * count, ConfigManager::getSystemParam(kMaxBreakLevel));
}

}  // namespace SwornHallDefine

/*
 * Reads the chip compound table for what a hero chip makes; an item without a row there makes
 * nothing.
 */
#include "package/props/PropsTables.h"

int ChipRules::getNeedNum(int chipTid) {
    const auto chip = ConfigManager::getChipCompoundCfg(chipTid);
    return chip ? chip->num : 0;
}

// Only whole heroes count: at 30 chips each, 95 chips make 3.
Amount ChipRules::getHeroCount(int chipTid, Amount chips) {
    const int need = getNeedNum(chipTid);
    return need > 0 ? chips / need : 0;
}

// Only the first group of candidates is looked at.
std::optional<int> ChipRules::getOnlyHero(int chipTid) {
    const auto chip = ConfigManager::getChipCompoundCfg(chipTid);
    if (!chip || chip->rand_list.empty()) return std::nullopt;
    const auto& candidates = chip->rand_list.front().rand_list;
    return candidates.size() == 1 ? std::optional(candidates.front().hero_tid) : std::nullopt;
}

/*
 * Looks up and sums the rows of a treasure's config for a given step and level. The functions keep
 * no state, and the pointers and references they return point into the config that was passed in.
 */
#include "package/hero/exclusive/HeroExclusiveTables.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "package/common/Amounts.h"

namespace ExclusiveTreasureRules {

const ExclusiveTreasureLevelCfg* getLevel(const ExclusiveTreasureCfg& treasure, int step, int level) {
    return findIf(treasure.base_attr, [&](const auto& rung) { return rung.step == step && rung.lv == level; });
}

// A higher level in the same step comes first. If step 1 ends at level 10, the rung after (1, 10)
// is (2, 10), since (1, 11) is not found.
const ExclusiveTreasureLevelCfg* getNextLevel(const ExclusiveTreasureCfg& treasure, int step, int level) {
    const ExclusiveTreasureLevelCfg* next = getLevel(treasure, step, level + 1);
    return next ? next : getLevel(treasure, step + 1, level);
}

int getOpenGemSlots(const ExclusiveTreasureCfg& treasure, int step, int level) {
    const ExclusiveTreasureLevelCfg* rung = getLevel(treasure, step, level);
    return rung ? rung->unlock_position : 0;
}

// Step and level must both be reached: at (1, 10) the rung (2, 10) adds 0, though its level fits.
AttrValues getAttrs(const ExclusiveTreasureCfg& treasure, int step, int level) {
    AttrValues total;
    for (const ExclusiveTreasureLevelCfg& rung : treasure.base_attr)
        addAttrValue(total, {rung.type, rung.step <= step && rung.lv <= level ? rung.value : 0});
    return total;
}

const ExclusiveCombinationCfg* getCombination(const ExclusiveTreasureCfg& treasure, int combinationId) {
    return tryAt(treasure.comb_attr, combinationId - 1LL);
}

// Groups come in ascending order of condition, and entries keep their table order within a group.
std::map<int, std::vector<ExclusiveCombinationCfg>> groupByCondition(const ExclusiveTreasureCfg& treasure) {
    std::map<int, std::vector<ExclusiveCombinationCfg>> groups;
    for (const ExclusiveCombinationCfg& entry : treasure.comb_attr) groups[entry.condition].push_back(entry);
    return groups;
}

const ItemCounts& getRecastCost(const ExclusiveTreasureCfg& treasure, bool isLineLocked) {
    return isLineLocked ? treasure.lockingup_cost : treasure.up_cost;
}

std::string getIconPath(const ExclusiveTreasureCfg& treasure) {
    return fmt::format("icons/exclusive_treasure/{}_s.png", treasure.model);
}

std::string getPicturePath(const ExclusiveTreasureCfg& treasure) {
    return fmt::format("icons/exclusive_treasure/{}_b.png", treasure.model);
}

}  // namespace ExclusiveTreasureRules

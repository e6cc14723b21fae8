/*
 * Answers what an equipment slot's exclusive level is worth and whether it can grow, and looks up
 * the rungs, gem slots and combinations of exclusive treasures. The functions keep no state: the
 * caller passes in levels, worn item and held items, and the rest is read from the config tables.
 */
#include "package/hero/ExclusiveTables.h"

#include "base/Error.h"
#include "base/Numbers.h"
#include "base/Ranges.h"
#include "package/props/PropsTables.h"

namespace ExclusiveRules {

namespace {

bool isGoodEnough(ConfigRow<ItemCfg> worn) {
    return worn && worn->quality >= kMinQuality;
}

}  // namespace

AttrValues getActivationAttrs(std::span<const int> levels) {
    AttrValues total;
    // Slot 1 reads levels[0]. Level 0 already counts as activated, and a slot beyond the end of
    // `levels` adds nothing.
    for (const auto slot : ConfigManager::getExclusiveActivateCfg())
        if (const int* level = tryAt(levels, slot.key() - 1); level && *level > kNotActivated)
            addAttrValues(total, slot->attr_list);
    return total;
}

// The worn item's stars cap the level: level 7 on a 5-star item counts as 5, and -1 counts as 0.
int getCountedLevel(int level, int wornTid) {
    const auto worn = ConfigManager::getItemConfig(wornTid);
    return isGoodEnough(worn) ? clampTo(level, 0, worn->star) : 0;
}

// Does not look at the item's quality; hasRedDot tests that before it calls here.
bool canUpgrade(int level, int wornTid, const HeldCount& held) {
    const auto row = ConfigManager::getExclusiveCfg(level);
    const auto worn = ConfigManager::getItemConfig(wornTid);
    return row && worn && row->next_lvl > 0 && level < worn->star && isCostHeld(row->cost, held);
}

bool canReset(int level) {
    return level >= 1;
}

bool hasRedDot(int level, int wornTid, bool hasCampHero, const HeldCount& held) {
    if (!isGoodEnough(ConfigManager::getItemConfig(wornTid))) return false;
    return level == kNotActivated ? hasCampHero : canUpgrade(level, wornTid, held);
}

}  // namespace ExclusiveRules

namespace ExclusiveTreasureRules {

const ExclusiveTreasureLevelCfg* getLevel(const ExclusiveTreasureCfg& treasure, int step, int level) {
    return findIf(treasure.base_attr, [&](const auto& rung) { return rung.step == step && rung.lv == level; });
}

// With no level 11 in step 1, the rung after step 1, level 10 is step 2, level 10.
const ExclusiveTreasureLevelCfg* getNextLevel(const ExclusiveTreasureCfg& treasure, int step, int level) {
    const ExclusiveTreasureLevelCfg* next = getLevel(treasure, step, level + 1);
    return next ? next : getLevel(treasure, step + 1, level);
}

int getOpenGemSlots(const ExclusiveTreasureCfg& treasure, int step, int level) {
    const ExclusiveTreasureLevelCfg* rung = getLevel(treasure, step, level);
    return rung ? rung->unlock_position : 0;
}

AttrValues getAttrs(const ExclusiveTreasureCfg& treasure, int step, int level) {
    AttrValues total;
    // Step and level must both be reached. At step 2, level 10, the rungs of level 10 in steps 1
    // and 2 both add their value, while one in step 3 adds 0 and so only lists its type.
    for (const ExclusiveTreasureLevelCfg& rung : treasure.base_attr)
        addAttrValue(total, {rung.type, rung.step <= step && rung.lv <= level ? rung.value : 0});
    return total;
}

const ExclusiveCombinationCfg* getCombination(const ExclusiveTreasureCfg& treasure, int combinationId) {
    // The long long literal keeps the subtraction from overflowing even for the smallest int.
    return tryAt(treasure.comb_attr, combinationId - 1LL);
}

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

}  // namespace ExclusiveTreasureRules

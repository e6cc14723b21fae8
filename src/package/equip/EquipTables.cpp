/*
 * Looks up equipment rows and sums the attributes of worn pieces, with suit bonuses counted apart
 * from the pieces' own.
 */
#include "package/equip/EquipTables.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "package/common/Amounts.h"
#include "package/props/PropsTables.h"

// The first entry of the item's `value` is the key of its equipment row; an unknown item or an
// empty list looks up 0.
ConfigRow<EquipCfg> EquipRules::getEquipOfItem(int itemTid) {
    const auto item = ConfigManager::getItemConfig(itemTid);
    return ConfigManager::getEquipConfig(item ? atOr(item->value, 0) : 0);
}

ConfigRow<EquipSuitCfg> EquipRules::getSuitBonus(int suit, int pieces) {
    return ConfigManager::getEquipSuitConfig().findIf(
        [&](const EquipSuitCfg& bonus) { return bonus.suit == suit && bonus.index == pieces; });
}

AttrValues EquipRules::getEquipAttrs(std::span<const int> wornTids) {
    AttrValues total;
    for (const int tid : wornTids) addAttrValues(total, subTable(getEquipOfItem(tid)->attribute, 1, 2));
    return total;
}

std::map<int, int> EquipRules::countSuitPieces(std::span<const int> wornTids) {
    std::map<int, int> pieces;
    // Suit 0 means no suit and is not counted.
    for (const int tid : wornTids)
        if (const int suit = getEquipOfItem(tid)->suit) ++pieces[suit];
    return pieces;
}

AttrValues EquipRules::getSuitAttrs(std::span<const int> wornTids) {
    AttrValues total;
    // Bonuses add up: 4 pieces of a suit earn the rows for 2, 3 and 4, a missing row is skipped,
    // and a single piece earns nothing.
    for (const auto& [suit, worn] : countSuitPieces(wornTids))
        for (int pieces = 2; pieces <= worn; ++pieces)
            if (const auto bonus = getSuitBonus(suit, pieces)) addAttrValue(total, {bonus->key, bonus->value});
    return total;
}

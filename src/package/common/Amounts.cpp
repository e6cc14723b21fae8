/*
 * Tests whether the player can pay a cost, and sums attributes by type, with linear searches
 * through short lists.
 */
#include "package/common/Amounts.h"

#include "base/Ranges.h"

std::optional<ItemCount> firstMissingCost(const ItemCounts& cost, const HeldCount& held) {
    // The list order decides which shortage is reported. An empty cost has none, so `isCostHeld`
    // is true for it.
    for (const ItemCount& entry : cost)
        if (held(entry.tid) < entry.num) return entry;
    return std::nullopt;
}

bool isCostHeld(const ItemCounts& cost, const HeldCount& held) {
    return !firstMissingCost(cost, held);
}

void addAttrValue(AttrValues& total, AttrValue more) {
    // With 10 of type 1 in the total, 5 more of type 1 make it 15, while 3 of type 2 become a new
    // entry.
    if (AttrValue* known = findBy(total, &AttrValue::type, more.type))
        known->value += more.value;
    else
        total.push_back(more);
}

void addAttrValues(AttrValues& total, const AttrValues& more) {
    for (const AttrValue& attr : more) addAttrValue(total, attr);
}

Amount attrValueOf(const AttrValues& attrs, int type) {
    return sumOf(attrs, [type](const AttrValue& attr) { return attr.type == type ? attr.value : 0; });
}

/*
 * Picks the awards without a counter of their own and sorts them for display.
 */
#include "package/onhook/model/IdlePayout.h"

#include "base/Ranges.h"
#include "package/props/PropsTables.h"

namespace {

constexpr std::array kKindOrder{ITEM_TYPE::VIRTUAL, ITEM_TYPE::CHIP, ITEM_TYPE::SPECIAL, ITEM_TYPE::EQUIP,
                                ITEM_TYPE::PROP};
constexpr std::array kRankedAsSpecial{13001, 38186, 38189, 117201, 37014, 38236};
constexpr int kLastRank = 999;

// Smaller keys come first, so quality is negated and the tid settles ties. A chip of quality 4
// gives {1, -4, tid} and precedes one of quality 3. Items without a row, or of an unlisted kind,
// rank 999.
std::tuple<int, int, int> sortKey(const ItemCount& award) {
    const auto item = ConfigManager::getItemConfig(award.tid);
    if (!item) return {kLastRank, 0, award.tid};
    const ITEM_TYPE kind = contains(kRankedAsSpecial, award.tid.value) ? ITEM_TYPE::SPECIAL : item->type;
    return {indexOf(kKindOrder, kind).value_or(kLastRank), -item->quality, award.tid};
}

}  // namespace

ItemCounts IdlePayout::getListedItems(const ItemCounts& awards) {
    const auto isListed = [](const ItemCount& award) { return !contains(kCountedTids, award.tid.value); };
    return sortedBy(filtered(awards, isListed), &sortKey);
}

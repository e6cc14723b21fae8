#include "base/Ranges.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/model/HeroDefine.h"

namespace {

/// A tie stays with the stone that came first, and the worn one comes last.
std::map<ItemId, std::vector<int>> getBestTypeList(const ItemVos& stones, const AttrValues& worn) {
    struct Best {
        ItemId holder;
        Amount value;
    };
    std::map<int, Best> bestByType;
    const auto compete = [&](const ItemId& holder, int type, Amount value) {
        const Best* best = findValue(bestByType, type);
        // Type 0 does not compete. The comparison is strict, so with values 10, 12 and 12 the
        // second stone takes the type and the third does not.
        if (type != 0 && (!best || value > best->value)) bestByType[type] = {holder, value};
    };
    for (const Ref<ItemVo>& stone : stones)
        for (const FushiAttrVo& attr : stone->getFushiRandAttr()) compete(stone->getID(), attr.type, attr.value);
    for (const AttrValue& attr : worn) compete(FushiList::wornStone(), attr.type, attr.value);

    std::map<ItemId, std::vector<int>> typesByHolder;
    for (const auto& [type, best] : bestByType) typesByHolder[best.holder].push_back(type);
    return typesByHolder;
}

}  // namespace

FushiList BagModel::getSortFushiList(const std::set<int>& leftOutKinds, const AttrValues& worn) const {
    FushiList list;
    list.stones = filtered(getAllBagItemExceptSubTypeDic(ITEM_TYPE::FuShi, leftOutKinds), [](const Ref<ItemVo>& stone) {
        return contains(HeroDefine::STONE_TYPE_LIST, stone->getSubType());
    });
    // This must precede the sort, because ties go by position in the list, which here is still the
    // order of arrival.
    list.bestTypes = getBestTypeList(list.stones, worn);
    sortFushiList(list.stones);
    return list;
}

FushiList BagModel::getFushiByCondition(const FushiCondition& condition, const AttrValues& worn) const {
    const ItemVos all = getBagItemListByType(ITEM_TYPE::FuShi);
    ItemVos stones = filtered(all, [&](const Ref<ItemVo>& stone) {
        // Level and quality must match exactly; 0 leaves just the kind open.
        return stone->getFushiLv() == condition.level && stone->getQuality() == condition.quality &&
               (condition.kind == 0 || stone->getSubType() == condition.kind);
    });
    sortFushiList(stones);
    // A stone that the condition left out can still hold a best value, so the holders may include
    // ids that are not in the list.
    return {std::move(stones), getBestTypeList(all, worn)};
}

void BagModel::sortFushiList(ItemVos& stones) {
    sortByDescending(stones, [](const Ref<ItemVo>& stone) {
        // Ids are numbers written as text, so the longer one is the greater.
        const std::string_view id = stone->getID().value;
        // The kind is negated because the order is descending, which puts lower kinds first.
        // Length precedes text in the key, since as text alone "99" would rank above "100".
        return std::tuple(stone->getFushiLv(), stone->getQuality(), -stone->getSubType(), stone->getFushiFight(),
                          id.size(), id);
    });
}

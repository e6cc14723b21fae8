/*
 * Answers questions about the stacks held, without changing them. The queries start from
 * `stacksOf` or a lookup by id, and both treat a package that has no stack yet as empty. The list
 * queries filter the stacks in order of arrival, and the tab query then sorts its result by a key
 * of four numbers. Callers get lists of their own, but the stacks in them are shared with the
 * model.
 */
#include "base/Ranges.h"
#include "package/bag/model/BagModel.h"

namespace {

auto isOfKind(ITEM_TYPE type, std::optional<int> subType) {
    // Without a subtype the main type alone decides; a subtype of 0 is still a subtype and is
    // compared.
    return [=](const Ref<ItemVo>& stack) { return subType ? stack->is(type, *subType) : stack->is(type); };
}

using TabOrder = std::array<int, 4>;

/// Chips that can be composed, then evolved dragon balls, then by quality.
TabOrder usualOrder(const ItemVo& stack) {
    // Keys sort in ascending order, so a value that should come first when high is negated:
    // qualities 5 and 3 become -5 and -3, which puts 5 ahead.
    return {stack.getChipItemSortIndex(), -stack.getDragonBallEvoLv(), -stack.getQuality(), stack.getSort()};
}

/// Chips that can be composed, the other chips, then the generals by level.
TabOrder viceOrder(const ItemVo& stack) {
    // Chips count as level 0, so those with an equal chip index go on to be ordered by quality.
    const int level = stack.isViceChip() ? 0 : stack.getViceLv();
    return {-stack.getViceChipSortIndex(), -level, -stack.getQuality(), stack.getSort()};
}

/// A key may cost a table lookup, so each is worked out once.
ItemVos inOrder(ItemVos stacks, TabOrder (*orderOf)(const ItemVo&)) {
    // The keys point into `stacks`, which must therefore not grow or be reordered until the result
    // has been built.
    std::vector<std::pair<TabOrder, Ref<ItemVo>*>> keyed;
    keyed.reserve(stacks.size());
    for (Ref<ItemVo>& stack : stacks) keyed.emplace_back(orderOf(*stack), &stack);
    // Equal keys fall back on the address, which is the order of arrival.
    std::ranges::sort(keyed);
    return mapped(keyed, [](const auto& entry) { return std::move(*entry.second); });
}

}  // namespace

const ItemVos& BagModel::stacksOf(BAG_TYPE bagType) const {
    // The result is a reference, so a missing package needs an empty list that outlives the call.
    static const ItemVos kNone;
    const auto* package = findValue(_packageList, bagType);
    return package ? package->list() : kNone;
}

Amount BagModel::getBagItemNumByTID(int tid) const {
    // One template may fill several stacks: 99 in one and 20 in another count as 119.
    return sumOf(bagStacks(), [tid](const Ref<ItemVo>& stack) { return stack->getTID() == tid ? stack->getNum() : 0; });
}

bool BagModel::getBagHasItemByType(ITEM_TYPE type, std::optional<int> subType) const {
    return std::ranges::any_of(bagStacks(), isOfKind(type, subType));
}

Ref<ItemVo> BagModel::getItemVoById(BAG_TYPE bagType, const ItemId& id) const {
    const auto* package = findValue(_packageList, bagType);
    return package ? package->find(id) : nullptr;
}

Ref<ItemVo> BagModel::getBagItemVoByTID(int tid) const {
    const ItemVos stacks = getBagItemsByTID(tid);
    // The list keeps the order of arrival, so its last stack is the newest.
    return stacks.empty() ? nullptr : stacks.back();
}

ItemVos BagModel::getBagItemsByTID(int tid) const {
    return filtered(bagStacks(), [tid](const Ref<ItemVo>& stack) { return stack->getTID() == tid; });
}

ItemVos BagModel::getAllBagItemBySubType(ITEM_TYPE type, int subType) const {
    return getAllItemBySubType(BAG_TYPE::BAG, type, subType);
}

ItemVos BagModel::getAllItemBySubType(BAG_TYPE bagType, ITEM_TYPE type, std::optional<int> subType) const {
    return filtered(stacksOf(bagType), isOfKind(type, subType));
}

ItemVos BagModel::getAllBagItemExceptSubTypeDic(ITEM_TYPE type, const std::set<int>& leftOut) const {
    return filtered(bagStacks(), [&](const Ref<ItemVo>& stack) {
        return stack->is(type) && !leftOut.contains(stack->getSubType());
    });
}

ItemVos BagModel::getBagItemListByTab(BAG_TAB_INDEX tab) const {
    if (tab <= BAG_TAB_INDEX::All) return inOrder(bagStacks(), usualOrder);
    const std::optional<ITEM_TYPE> type = BAG_TAB_INDEX_TYPE(tab);
    // A tab that has no item type shows nothing, rather than everything as `All` does.
    if (!type) return {};
    return inOrder(getBagItemListByType(*type), tab == BAG_TAB_INDEX::VICE_HERO ? viceOrder : usualOrder);
}

bool BagModel::getChipItemIsCompose() const {
    return std::ranges::any_of(bagStacks(), &ItemVo::getChipItemIsCompose);
}

bool BagModel::getViceChipIsCompose() const {
    return std::ranges::any_of(bagStacks(), &ItemVo::getViceChipIsCompose);
}

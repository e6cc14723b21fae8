/*
 * Makes cost slots that show a single number, the held amount in one case and the needed amount in
 * the other.
 */
#include "package/common/HeldItem.h"

#include "core/utils/Common.h"

Ref<CostSlot> createHeldItem(const Ref<Widget>& holder, int tid, Callback<void(const ItemCount&)> onTap) {
    const auto text = [](Amount held, Amount /*needed*/) { return Common::getMoneyUnit2(held); };
    const auto slot = CostSlot::create(std::vector{holder}, {.onTap = std::move(onTap), .text = text});
    // The needed amount can be 0, since the text above ignores it.
    slot->show({tid, 0});
    return slot;
}

Ref<CostSlot> createButtonPrice(const Ref<Widget>& row) {
    return CostSlot::create(
        row, {.onTap = {}, .text = [](Amount /*held*/, Amount needed) { return Common::getMoneyUnit(needed); }});
}

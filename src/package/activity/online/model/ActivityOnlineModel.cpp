/*
 * Searches the award states for the next unclaimed award and for claimable ones that must go
 * first.
 */
#include "package/activity/online/model/ActivityOnlineModel.h"

#include "base/Ranges.h"

using enum ITEM_AWARD_STATE;

Ref<ItemAwardStateVo> ActivityOnlineModel::getUnGotAwardStateVo() const {
    // `AgainGet` counts as unclaimed too, since only `Got` is passed over.
    const auto* award = findIf(_awards, [](const auto& entry) { return entry->getState() != Got; });
    return award ? *award : nullptr;
}

bool ActivityOnlineModel::hasPreviousAwardCanGet(int index) const {
    return std::ranges::any_of(
        _awards, [index](const auto& entry) { return entry->getIndex() < index && entry->getState() == CanGet; });
}

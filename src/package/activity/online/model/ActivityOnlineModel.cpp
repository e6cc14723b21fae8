#include "package/activity/online/model/ActivityOnlineModel.h"

#include "base/Ranges.h"

using enum ITEM_AWARD_STATE;

void ActivityOnlineModel::parseOnlineRewardsState(const std::vector<ServerAwardState>& records) {
    for (const ServerAwardState& record : records) {
        if (const auto* known = findBy(_awards, &ItemAwardStateVo::getIndex, record.index))
            (*known)->setState(record.state);
        else
            _awards.emplace_back(make<ItemAwardStateVo>())->parseServerData(record);
    }
}

Ref<ItemAwardStateVo> ActivityOnlineModel::getUnGotAwardStateVo() const {
    const auto* award = findIf(_awards, [](const auto& entry) { return entry->getState() != Got; });
    return award ? *award : nullptr;
}

bool ActivityOnlineModel::hasPreviousAwardCanGet(int index) const {
    return std::ranges::any_of(
        _awards, [index](const auto& entry) { return entry->getIndex() < index && entry->getState() == CanGet; });
}

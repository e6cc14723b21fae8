/*
 * Keeps a feature's awards in step with the lists that the server sends. An unknown index adds an
 * award with its items; a known one changes only its state, so its items stay as first received.
 * Awards that a list leaves out are kept.
 */
#include "package/props/model/vo/ItemAwardStateVo.h"

#include "base/Ranges.h"
#include "package/props/PropsController.h"

void ItemAwardStateVo::parseServerData(const ServerAwardState& record) {
    _awardList = PropsController::createServerItemVos(record.award_list);
    _index = record.index;
    _state = record.state;
}

void updateAwardStates(AwardStates& awards, const std::vector<ServerAwardState>& records) {
    for (const ServerAwardState& record : records) {
        if (const auto* known = findBy(awards, &ItemAwardStateVo::getIndex, record.index))
            (*known)->setState(record.state);
        else
            awards.emplace_back(make<ItemAwardStateVo>())->parseServerData(record);
    }
}

bool hasClaimable(const AwardStates& awards) {
    return findBy(awards, &ItemAwardStateVo::getState, ITEM_AWARD_STATE::CanGet) != nullptr;
}

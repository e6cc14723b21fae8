#pragma once

#include "package/props/model/vo/ItemVo.h"

/// One claimable award of a feature's list, with its items and its state.
class ItemAwardStateVo {
public:
    void parseServerData(const ServerAwardState& record);

    int getIndex() const { return _index; }
    const ItemVos& getAwardList() const { return _awardList; }
    ITEM_AWARD_STATE getState() const { return _state; }
    void setState(ITEM_AWARD_STATE state) { _state = state; }

private:
    int _index = 0;
    ItemVos _awardList;
    ITEM_AWARD_STATE _state = ITEM_AWARD_STATE::NotGet;
};

/// A feature's list of them, in the order in which they first came.
using AwardStates = std::vector<Ref<ItemAwardStateVo>>;

/// Takes a list of the server. An award that is known already only changes its state.
void updateAwardStates(AwardStates& awards, const std::vector<ServerAwardState>& records);
bool hasClaimable(const AwardStates& awards);

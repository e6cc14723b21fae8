#pragma once

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/props/model/vo/ItemAwardStateVo.h"

/// A series of awards for the time that the player spends online. Only the server tells when one can be claimed.
class ActivityOnlineModel : public BaseModel {
public:
    /// False when nothing has changed.
    bool parseOnlineRewardsGetTime(Timestamp time) { return std::exchange(_getTime, time) != time; }
    void parseOnlineRewardsState(const std::vector<ServerAwardState>& records) { updateAwardStates(_awards, records); }

    /// From when the next award can be claimed.
    Timestamp getOnlineAwardGetTime() const { return _getTime; }
    Seconds getTimeLeft() const { return secondsUntil(_getTime); }
    const AwardStates& getOnlineAwardStateList() const { return _awards; }
    /// The first award that is unclaimed, or null.
    Ref<ItemAwardStateVo> getUnGotAwardStateVo() const;
    /// Awards are claimed in their order.
    bool hasPreviousAwardCanGet(int index) const;

private:
    Timestamp _getTime = 0;
    AwardStates _awards;
};

#pragma once

#include "base/Object.h"
#include "core/utils/ServerClock.h"
#include "package/activity/herorise/ActivityHeroRiseProtocol.h"

/// A pass. Its awards and the player's progress come in two packets, either of which may be first.
class ActivityHeroRiseVo : public Object {
public:
    explicit ActivityHeroRiseVo(int activityId) : _id(activityId) {}
    void updateAwardInfo(const SC_RISING_AWARD& awards);
    void updateData(const SC_RISING_DATA& data) { _data = data; }

    int getId() const { return _id; }
    int getLevel() const { return _data.level; }
    Amount getExp() const { return _data.exp; }
    Amount getMaxExp() const { return _data.max_exp; }
    /// The level that so many more points lead to.
    int getLevelAfter(Amount points) const;
    /// Whether the player has the high track.
    bool getIsBuy() const { return _data.type == SC_RISING_DATA::kHighTrack; }

    const ActivityGoals& getTaskList(RiseTasks list) const;
    Timestamp getTaskTime(RiseTasks list) const;

    bool isNeedReqAwardInfo() const { return !_hasAwards; }
    /// A row for each level, from the first on.
    const ActivityGoals& getCommonAwardList() const { return _awards.common_award; }
    const ActivityGoals& getHightAwardList() const { return _awards.high_award; }
    double getUnlockHighAwardCost() const { return _awards.unlock_high_award_cost; }
    Amount getBuyLevelCost() const { return _awards.buy_level_cost; }
    Amount getBuyExpCost() const { return _awards.buy_exp_cost; }
    const ServerItems& getUnlockAward() const { return _awards.unlock_award; }
    int getGoodsID() const { return _awards.goodsID; }

private:
    int _id;
    bool _hasAwards = false;
    SC_RISING_AWARD _awards;
    SC_RISING_DATA _data;
};

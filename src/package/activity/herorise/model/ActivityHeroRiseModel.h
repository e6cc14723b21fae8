#pragma once

#include <map>

#include "core/mvc/BaseModel.h"

class ActivityHeroRiseVo;
struct SC_RISING_AWARD;
struct SC_RISING_DATA;

class ActivityHeroRiseModel : public BaseModel {
public:
    void updateRisingAward(const SC_RISING_AWARD& awards);
    void parseHeroRiseTaskInfo(const SC_RISING_DATA& data);

    /// Null until the server has said anything of the pass. It stays the same record.
    Ref<ActivityHeroRiseVo> getHeroRiseVo(int activityId) const;
    /// Whether its awards and prices are still unknown.
    bool getHeroRiseNeedReqAwardInfo(int activityId) const;

private:
    Ref<ActivityHeroRiseVo> getOrMake(int activityId);

    std::map<int, Ref<ActivityHeroRiseVo>> _heroRiseDic;
};

#pragma once

#include "package/common/GameTypes.h"

class HeavenPrayInfoVo;
struct HeavenPrayRecordVo;
struct ServerPrayInfo;

/// The prayers for magic stones and for gems.
class HeroPrayers {
public:
    void reset() { _fushiFreePrayTimes = 0; }
    void clearData();

    /// The free magic-stone prayers that are left.
    void setMagicStonePrayTimes(int count) { _fushiFreePrayTimes = count; }
    int getMagicStonePrayTimes() const { return _fushiFreePrayTimes; }
    bool isShowStoneLotteryRedDod() const { return _fushiFreePrayTimes > 0; }

    void updateGemStonePrayInfo(int prayersMade, const ServerPrayInfo& info);
    /// Replaces the latest draws of a pool that is known.
    void updatePrayList(int prayId, const std::vector<HeavenPrayRecordVo>& records);
    void updateFreeTimes(int prayersMade) { _gemStonePrayTime = prayersMade; }
    /// Whether a free gem prayer is left.
    bool hasFressTimes() const;
    Ref<HeavenPrayInfoVo> getGetStoneById(int prayId) const;

private:
    int _fushiFreePrayTimes = 0;
    int _gemStonePrayTime = 0;
    std::map<int, Ref<HeavenPrayInfoVo>> _gemPrayList;
};

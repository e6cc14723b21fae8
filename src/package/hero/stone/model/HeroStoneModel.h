#pragma once

#include <set>

#include "core/mvc/BaseModel.h"
#include "package/common/GameTypes.h"

class HeavenPrayInfoVo;
struct HeavenPrayRecordVo;
struct ServerPrayInfo;

/// The prayers for stones and for gems, the boxes ticked in the one-key resolve dialog, and the dots that the player
/// dismissed.
class HeroStoneModel : public BaseModel {
public:
    /// With a fresh roster.
    void reset();
    /// The boxes ticked in the resolve dialog, which outlast a login.
    void keepChoicesOf(const HeroStoneModel& former);

    /// The free magic-stone prayers that are left.
    void setMagicStonePrayTimes(int count) { _fushiFreePrayTimes = count; }
    bool isShowStoneLotteryRedDod() const { return _fushiFreePrayTimes > 0; }

    void updateGemStonePrayInfo(int prayersMade, const ServerPrayInfo& info);
    /// Replaces the latest draws of a pool that is known.
    void updatePrayList(int prayId, const std::vector<HeavenPrayRecordVo>& records);
    void updateFreeTimes(int prayersMade) { _gemStonePrayTime = prayersMade; }
    /// Whether a free gem prayer is left.
    bool hasFressTimes() const;
    Ref<HeavenPrayInfoVo> getGetStoneById(int prayId) const;

    // What a one-key resolve takes. The player's choice changes them.
    std::set<int>& getFuShiResolveSelectQuality() { return _fushiResolveQuality; }
    std::set<int>& getFuShiResolveSelectType() { return _fushiResolveType; }

    /// Fires `Hero_Stone_Red_Update`.
    void setStoneNotShowRed(const HeroId& heroId, int slot);
    bool getStoneIsNotShowRed(const HeroId& heroId, int slot) const {
        return _dismissedStones.contains({slot, heroId});
    }

private:
    int _fushiFreePrayTimes = 0;
    int _gemStonePrayTime = 0;
    std::map<int, Ref<HeavenPrayInfoVo>> _gemPrayList;
    std::set<int> _fushiResolveQuality{1}, _fushiResolveType;
    std::set<std::pair<int, HeroId>> _dismissedStones;
};

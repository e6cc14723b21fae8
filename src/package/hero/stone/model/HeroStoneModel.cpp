/*
 * Keeps the state behind the stone and gem prayers and the resolve dialog. Server data enters
 * through the update methods, gem pools are stored by their id, and the screens read the results
 * back.
 */
#include "package/hero/stone/model/HeroStoneModel.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/heaven/model/vo/HeavenPrayInfoVo.h"
#include "package/hero/stone/HeroStoneEvents.h"

namespace {

constexpr ParamId<int> kFreeGemPrayers{450};

}  // namespace

void HeroStoneModel::reset() {
    _fushiFreePrayTimes = 0;
    _fushiResolveQuality = {1};
    _fushiResolveType.clear();
}

// Call it after reset(), which would put the default choices back.
void HeroStoneModel::keepChoicesOf(const HeroStoneModel& former) {
    _fushiResolveQuality = former._fushiResolveQuality;
    _fushiResolveType = former._fushiResolveType;
}

void HeroStoneModel::updateGemStonePrayInfo(int prayersMade, const ServerPrayInfo& info) {
    _gemStonePrayTime = prayersMade;
    // An id seen for the first time gets a null entry here, which the next line fills.
    Ref<HeavenPrayInfoVo>& pool = _gemPrayList[info.pray_id];
    if (!pool) pool = make<HeavenPrayInfoVo>();
    pool->parseServerData(info);
}

void HeroStoneModel::updatePrayList(int prayId, const std::vector<HeavenPrayRecordVo>& records) {
    // Records for a pool that has not been received yet are dropped.
    if (const Ref<HeavenPrayInfoVo> pool = getGetStoneById(prayId)) pool->setBriefRecordList(records);
}

bool HeroStoneModel::hasFressTimes() const {
    return _gemStonePrayTime < ConfigManager::getSystemParam(kFreeGemPrayers);
}

Ref<HeavenPrayInfoVo> HeroStoneModel::getGetStoneById(int prayId) const {
    return getOr(_gemPrayList, prayId);
}

void HeroStoneModel::setStoneNotShowRed(const HeroId& heroId, int slot) {
    // Stored before the event fires, so listeners that ask again already find the dot dismissed.
    _dismissedStones.emplace(slot, heroId);
    fireGlobalEvent(Event::Hero_Stone_Red_Update);
}

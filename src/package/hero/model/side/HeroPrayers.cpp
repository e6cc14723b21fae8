/*
 * Tracks gem prayers: how many were made, and one record for each pool, created by the first info
 * packet that names it.
 */
#include "package/hero/model/side/HeroPrayers.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/heaven/model/vo/HeavenPrayInfoVo.h"

namespace {

constexpr ParamId<int> kFreeGemPrayers{450};

}  // namespace

void HeroPrayers::clearData() {
    _gemPrayList.clear();
    _gemStonePrayTime = 0;
}

void HeroPrayers::updateGemStonePrayInfo(int prayersMade, const ServerPrayInfo& info) {
    _gemStonePrayTime = prayersMade;
    // Indexing inserts a null entry for a new id, which the next line fills. A known pool keeps
    // its object, so held Refs stay current.
    Ref<HeavenPrayInfoVo>& pool = _gemPrayList[info.pray_id];
    if (!pool) pool = make<HeavenPrayInfoVo>();
    pool->parseServerData(info);
}

void HeroPrayers::updatePrayList(int prayId, const std::vector<HeavenPrayRecordVo>& records) {
    // Records of a pool that has had no info packet yet are dropped.
    if (const Ref<HeavenPrayInfoVo> pool = getGetStoneById(prayId)) pool->setBriefRecordList(records);
}

bool HeroPrayers::hasFressTimes() const {
    // Counts prayers made, not left: with a limit of 3, a count of 2 still gives true and 3 gives
    // false.
    return _gemStonePrayTime < ConfigManager::getSystemParam(kFreeGemPrayers);
}

Ref<HeavenPrayInfoVo> HeroPrayers::getGetStoneById(int prayId) const {
    return getOr(_gemPrayList, prayId);
}

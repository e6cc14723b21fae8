/*
 * Works out tries, prices, the recommended stage and the red mark of one dungeon kind from the
 * server's entry, its configuration row and the player's present level, VIP level and power. The
 * highest cleared stage is kept at parsing; the rest is computed per call and so follows a change
 * in the player at once.
 */
#include "package/dup/daily/model/vo/DailyDupVo.h"

#include "base/Ranges.h"
#include "package/dup/daily/DupDailyTables.h"
#include "package/global/KingData.h"

void DailyDupVo::parseServerData(const ServerDailyDup& entry) {
    _entry = entry;
    // The maximum of an empty range is undefined, hence the 0, which isSweep reads as nothing
    // cleared.
    _maxDupId = entry.pass_list.empty() ? 0 : std::ranges::max(entry.pass_list);
}

const DailyDupCfg& DailyDupVo::getCfg() const {
    return *ConfigManager::getDailyDupCfg(static_cast<int>(getType()));
}

const DailyDupTriesCfg& DailyDupVo::getTriesCfg() const {
    return DailyDupRules::getTries(getCfg(), KingData::get().getVipLevel());
}

int DailyDupVo::getTriesLeft() const {
    // A VIP level that has run out may leave more tries used than allowed.
    return std::max(0, DailyDupRules::getTriesLeft(getCfg(), KingData::get().getVipLevel(), getFightTime()));
}

Amount DailyDupVo::getNextTryPrice() const {
    const DailyDupTriesCfg& tries = getTriesCfg();
    return getFreeTimes() < tries.free_times ? 0 : tries.buy_cost;
}

// With free_times 2, buy_times 3 and buy_cost 50, one try used gives 50 * 3 = 150; with three used
// and two left it gives 50 * 2 = 100.
Amount DailyDupVo::getSweepAllPrice() const {
    const DailyDupTriesCfg& tries = getTriesCfg();
    return tries.buy_cost * (getFightTime() >= tries.free_times ? getTriesLeft() : tries.buy_times);
}

bool DailyDupVo::isPass(int levelId) const {
    return contains(_entry.pass_list, levelId);
}

int DailyDupVo::getCommendDupId() const {
    const KingData& king = KingData::get();
    return DailyDupRules::getRecommendedStage(getCfg(), _maxDupId, king.getLevel(), king.getFight());
}

bool DailyDupVo::checkRedDoc() const {
    const KingData& king = KingData::get();
    if (getFreeTimes() >= getTriesCfg().free_times || king.getLevel() < getCfg().lev_limit) return false;
    if (isSweep()) return true;
    // The recommended stage may have no row in dup_list; then there is no mark.
    const DailyDupStageCfg* first = findValue(getCfg().dup_list, getCommendDupId());
    return first && first->power <= king.getFight();
}

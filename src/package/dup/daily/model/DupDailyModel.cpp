/*
 * Stores the server's reports of the daily dungeon kinds and answers from them about tries, level
 * locks and the red mark. Kinds without a configuration row are dropped, so the stored ones can
 * read theirs.
 */
#include "package/dup/daily/model/DupDailyModel.h"

#include "package/dup/daily/DupDailyTables.h"
#include "package/global/KingData.h"

void DupDailyModel::updateDailyDupInfo(const std::vector<ServerDailyDup>& entries, bool isFullList) {
    // A full list replaces the store, so kinds missing from it are forgotten; a partial one
    // touches just the kinds it names.
    if (isFullList) _dailyDupInfo.clear();
    for (const ServerDailyDup& entry : entries)
        if (ConfigManager::getDailyDupCfg(static_cast<int>(entry.type)))
            _dailyDupInfo.fill(entry.type, [&](DailyDupVo& kind) { kind.parseServerData(entry); });
}

const DailyDupTriesCfg& DupDailyModel::getDailyDupMaxTimes(DailyDupType type) const {
    return DailyDupVo({.type = type}).getTriesCfg();
}

bool DupDailyModel::isDailyDupOpen(DailyDupType type) const {
    return ConfigManager::getDailyDupCfg(static_cast<int>(type))->lev_limit <= KingData::get().getLevel();
}

bool DupDailyModel::checkDailyRedDoc() const {
    return std::ranges::any_of(_dailyDupInfo.list(), &DailyDupVo::checkRedDoc);
}

/*
 * Holds the rules of the daily dungeons as plain functions of the table rows and the player's
 * figures, with no stored state. The try functions all build on getTries.
 */
#include "package/dup/daily/DupDailyTables.h"

#include "base/Error.h"
#include "base/Ranges.h"

namespace DailyDupRules {

bool isListed(const DailyDupCfg& kind, int playerLevel, int bestHeroStar) {
    return playerLevel >= kind.lev_limit || (playerLevel >= kind.show_lev && bestHeroStar >= kind.show_star);
}

const DailyDupTriesCfg& getTries(const DailyDupCfg& kind, int vip) {
    constexpr int kFallbackVip = 13;
    const auto rowOf = [&](int level) { return findValue(kind.cost_list, kind.id * 1000 + level + 1); };
    // Kind 2 at VIP 3 looks up key 2004, then 2014 for level 13. If both are missing, require
    // fails.
    const DailyDupTriesCfg* tries = rowOf(vip) ? rowOf(vip) : rowOf(kFallbackVip);
    require(tries, "daily dungeon {} has no tries for VIP {}", kind.id, vip);
    return *tries;
}

int getTriesLeft(const DailyDupCfg& kind, int vip, int used) {
    const DailyDupTriesCfg& tries = getTries(kind, vip);
    return tries.free_times + tries.buy_times - used;
}

std::optional<int> getNextVip(const DailyDupCfg& kind, int vip) {
    const int buyable = getTries(kind, vip).buy_times;
    // Keys ascend with the VIP level, so the first row with more buyable tries is the lowest such
    // level.
    for (const auto& [key, tries] : kind.cost_list)
        if (tries.buy_times > buyable) return tries.vip_lv;
    return std::nullopt;
}

int getRecommendedStage(const DailyDupCfg& kind, int highestPassed, int playerLevel, Amount fight) {
    if (highestPassed == 0) return kind.id * 100 + 1;
    const DailyDupStageCfg* next = findValue(kind.dup_list, highestPassed + 1);
    // Both comparisons are strict: a player exactly at the next stage's power keeps the old
    // recommendation, though getStageLock already counts that stage as open.
    return next && next->power < fight && next->lev_limit < playerLevel ? highestPassed + 1 : highestPassed;
}

StageLock getStageLock(const DailyDupStageCfg& stage, int playerLevel, Amount fight) {
    if (playerLevel < stage.lev_limit) return StageLock::Level;
    return fight < stage.power ? StageLock::Power : StageLock::None;
}

}  // namespace DailyDupRules

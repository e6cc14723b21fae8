#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

struct DailyDupStageCfg {
    int difficulty = 0;
    std::string title_name;
    int lev_limit = 0;
    Amount power = 0;
    int monster = 0;
    ItemCounts awards;
    FIELDS(difficulty, title_name, lev_limit, power, monster, awards)
};

/// The tries of a day at one VIP level.
struct DailyDupTriesCfg {
    int vip_lv = 0;
    int free_times = 0, buy_times = 0;
    Amount buy_cost = 0;
    FIELDS(vip_lv, free_times, buy_times, buy_cost)
};

/// A kind of daily dungeon.
struct DailyDupCfg {
    int id = 0;
    TextId name;
    std::string icon, banner;
    int lev_limit = 0;
    /// The player level and best hero star from which it is listed while still locked.
    int show_lev = 0, show_star = 0;
    /// By kind * 100 + n.
    std::map<int, DailyDupStageCfg> dup_list;
    /// By kind * 1000 + VIP level + 1.
    std::map<int, DailyDupTriesCfg> cost_list;
    FIELDS(id, name, icon, banner, lev_limit, show_lev, show_star, dup_list, cost_list)
};
TABLE(getDailyDupCfg, "daily_dup_config", DailyDupCfg)

namespace DailyDupRules {

bool isListed(const DailyDupCfg& kind, int playerLevel, int bestHeroStar);
/// A VIP level without a row has the tries of level 13.
const DailyDupTriesCfg& getTries(const DailyDupCfg& kind, int vip);
/// Free and buyable tries together.
int getTriesLeft(const DailyDupCfg& kind, int vip, int used);
/// The lowest VIP level that can buy more tries.
std::optional<int> getNextVip(const DailyDupCfg& kind, int vip);
/// `highestPassed` is a stage id, or 0.
int getRecommendedStage(const DailyDupCfg& kind, int highestPassed, int playerLevel, Amount fight);

enum class StageLock { None, Level, Power };
StageLock getStageLock(const DailyDupStageCfg& stage, int playerLevel, Amount fight);

}  // namespace DailyDupRules

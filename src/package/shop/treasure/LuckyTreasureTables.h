#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

struct TreasureChanceCfg {
    ItemTid tid;
    /// In hundredths of a per cent.
    int rate = 0;
    FIELDS(tid, rate)
};

/// The chances of the players between two levels.
struct TreasureChancesCfg {
    int min_lv = 0, max_lv = 0;
    std::vector<TreasureChanceCfg> rate;
    FIELDS(min_lv, max_lv, rate)
};

/// The key is the wheel, one of `LuckyTreasure`.
struct TreasureLanguageCfg {
    std::vector<TreasureChancesCfg> lv;
    FIELDS(lv)
};
TABLE(getTreasureLanguageCfg, "treasure_language_config", TreasureLanguageCfg)

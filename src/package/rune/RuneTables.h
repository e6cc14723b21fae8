#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// Keyed by the rune's template.
struct RuneCfg {
    /// Of one recast: an item, and coins.
    ItemCounts cost;
    /// The first entry is what breaking the rune down gives.
    ItemCounts decompose;
    FIELDS(cost, decompose)
};
TABLE(getRuneConfig, "rune_config", RuneCfg)

/// One step of refining. A row without a base or a product is left out.
struct RunePlusCfg {
    ItemTid rune_base;
    /// What the last step makes of the rune.
    ItemTid plus_item_tid;
    /// The refine level that the step leads to.
    int lvl = 0;
    ItemCounts cost;
    /// What that level gives.
    TextId res;
    FIELDS(rune_base, plus_item_tid, lvl, cost, res)
};
TABLE(getRunePlusConfig, "rune_plus_config", RunePlusCfg)

#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// A floor of the trial tower.
struct TowerCfg {
    ItemCounts first_awards;
    FIELDS(first_awards)
};
TABLE(getTowerCfg, "tower_config", TowerCfg)

#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// What a troop can meet on its march.
struct HZHappyEncounterCfg {
    TextId event;
    FIELDS(event)
};
TABLE(getHZHappyEncounterConfig, "hz_happy_encounter_config", HZHappyEncounterCfg)

/// What a player earns in a war, by the number of troops that he has beaten.
struct HZKillRewardCfg {
    ItemCounts reward;
    FIELDS(reward)
};
TABLE(getHZKillRewardConfig, "hz_kill_reward_config", HZKillRewardCfg)

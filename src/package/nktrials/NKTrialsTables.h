#pragma once

#include "package/dup/endless/DupEndlessTables.h"

/// The trial of a camp, which is the row's key.
struct JZTrialCfg {
    /// From floor 1 on.
    std::vector<TrialCfg> floor_list;
    std::vector<TrialRankCfg> rank_list;
    FIELDS(floor_list, rank_list)
};
TABLE(getJZTrialCfg, "jz_trial_config", JZTrialCfg)
TABLE(getJZTrialBuffCfg, "jz_trial_buff_config", TrialBuffCfg)

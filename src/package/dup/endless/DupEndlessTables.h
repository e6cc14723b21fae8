#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// A wave of the endless trial, or a floor of a camp's.
struct TrialCfg {
    ItemCounts first_award;
    /// 0 on the last wave.
    int next_id = 0;
    /// For the camps: the difficulty, from 1, and how many heroes of the camp a run must have that begins here.
    int level = 0, in_num = 0;
    FIELDS(first_award, next_id, level, in_num)
};
TABLE(getTrialCfg, "trial_config", TrialCfg)

struct TrialBuffCfg {
    RowKey<"buff_data"> buff_id;
    std::string icon;
    /// A line beyond the buff's own description, or none.
    TextId buff_des;
    FIELDS(buff_id, icon, buff_des)
};
TABLE(getTrialBuffCfg, "trial_buff_config", TrialBuffCfg)

struct TrialRankCfg {
    int min = 0, max = 0;
    ItemCounts award;
    FIELDS(min, max, award)
};
TABLE(getTrialRankCfg, "trial_rank_config", TrialRankCfg)

namespace DupDefine {

/// The waves of a day that pay awards.
inline constexpr int kEndlessPaidWaves = 5;

}  // namespace DupDefine

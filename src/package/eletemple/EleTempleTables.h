#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// So many heroes of a camp must be in the line-up.
struct EleCampLimitCfg {
    int camp = 0, count = 0;
    FIELDS(camp, count)
};

struct EleStageCfg {
    /// The recommended fight power.
    Amount fight = 0;
    int pre_id = 0;
    std::vector<EleCampLimitCfg> limit;
    ItemCounts first_reward, auto_reward;
    FIELDS(fight, pre_id, limit, first_reward, auto_reward)

    const ItemCounts& getReward(bool isCleared) const { return isCleared ? auto_reward : first_reward; }
};

struct EleCampBuffCfg {
    int camp = 0, buff = 0;
    FIELDS(camp, buff)
};

/// The temple of one element.
struct EleDupCfg {
    TextId name;
    /// By element * 100 + n.
    std::map<int, EleStageCfg> dup_list;
    std::vector<RowKey<"element_dup_boss_config">> boss_list;
    /// Weekdays, 1 Monday to 7 Sunday.
    std::vector<int> open_day;
    std::vector<EleCampBuffCfg> camp_buff;
    FIELDS(name, dup_list, boss_list, open_day, camp_buff)
};
TABLE(getEleDupCfg, "element_dup_config", EleDupCfg)

struct EleBossCfg {
    /// A hero template.
    int boss_tid = 0;
    std::vector<RowKey<"skill_data">> skill;
    int player_skill = 0;
    FIELDS(boss_tid, skill, player_skill)
};
TABLE(getEleBossCfg, "element_dup_boss_config", EleBossCfg)

/// A band of ranks; see `findRankBand`.
struct EleRankCfg {
    int min = 0, max = 0;
    ItemCounts award, merge_award;
    FIELDS(min, max, award, merge_award)

    const ItemCounts& getAward(bool isMergedServer) const { return isMergedServer ? merge_award : award; }
};
TABLE(getEleAwardCfg, "element_dup_rank_config", EleRankCfg)

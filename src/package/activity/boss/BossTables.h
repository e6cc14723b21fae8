#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// The award of a fight that deals so much damage, or of a range of ranks.
struct BossAwardBand {
    Amount min = 0, max = 0;
    ItemCounts award_list;
    FIELDS(min, max, award_list)
};

/// What everybody gets when the boss of that level falls.
struct BossLevelAward {
    int level = 0;
    ItemCounts succ_award;
    FIELDS(level, succ_award)
};

/// A boss whom a server or a team fights together; keyed by its activity.
struct ServerBossCfg {
    std::vector<BossAwardBand> hurt_award;
    std::vector<BossAwardBand> rank_award;
    std::vector<BossLevelAward> boss_list;
    FIELDS(hurt_award, rank_award, boss_list)

    /// 0 without levels.
    int getHighestLevel() const {
        int highest = 0;
        for (const BossLevelAward& boss : boss_list) highest = std::max(highest, boss.level);
        return highest;
    }
};
TABLE(getYunYingServerBossConfig, "yunying_server_boss_config", ServerBossCfg)

#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// A level of a line's buff. The levels count from 1 without a gap.
struct MergeBattleBuffCfg {
    /// The points that complete it.
    Amount buff_exp = 0;
    RowKey<"buff_data"> buff_id;
    FIELDS(buff_exp, buff_id)
};
TABLE(getMergeBattleBuffCfg, "merge_battle_buff_config", MergeBattleBuffCfg)

/// What a victory over a defender brings; by the city * 1000 + his place in it.
struct MergeBattleChallengeCfg {
    ItemCounts win_award;
    /// For a marked one.
    ItemCounts fix_award;
    Amount win_my_score = 0, fx_score = 0;
    Amount buff_exp = 0;
    FIELDS(win_award, fix_award, win_my_score, fx_score, buff_exp)
};
TABLE(getMergeBattleChallengeCfg, "merge_battle_challenge_config", MergeBattleChallengeCfg)

/// The awards of the servers that link first, by place.
struct MergeBattleLinkRankCfg {
    ItemCounts awards;
    FIELDS(awards)
};
TABLE(getMergeBattleLinkRankCfg, "merge_battle_link_rank_config", MergeBattleLinkRankCfg)

/// Where a line's cities stand on the map; by the partner's place in the group.
struct MergeServerMapCfg {
    enum Type { Server = 1, City, MiddlePoint };

    struct Spot {
        int type = 0;
        /// For a server 1, the player's own, or 2.
        int pos = 0;
        double posX = 0, posY = 0;
        FIELDS(type, pos, posX, posY)
    };
    std::vector<Spot> pos;
    FIELDS(pos)
};
TABLE(getMergeServerMapCfg, "merge_server_map_config", MergeServerMapCfg)

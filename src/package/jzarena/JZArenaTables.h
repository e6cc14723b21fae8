#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/RankBands.h"

/// A dan of the Nine Provinces arena.
struct JZArenaCfg {
    struct Box {
        int target = 0;
        ItemCounts award;
        FIELDS(target, award)
    };

    /// How many teams each side fields, 1 to 3.
    int team_num = 1;
    /// The points that open the match for the next dan.
    int need_integral = 0;
    TextId name, condition;
    std::vector<Box> box_list;
    std::vector<RankAwardCfg> rank_list;
    /// What a match pays.
    ItemCounts succ_award, fail_award;
    FIELDS(team_num, need_integral, name, condition, box_list, rank_list, succ_award, fail_award)
};
TABLE(getJZArenaConfig, "jz_arena_config", JZArenaCfg)

/// What a player gets once for reaching a dan.
struct JZArenaDanAwardCfg {
    int dan = 0;
    TextId title_name;
    ItemCounts awards;
    FIELDS(dan, title_name, awards)
};
TABLE(getJZArenaDanAwardConfig, "jz_arena_dan_award_config", JZArenaDanAwardCfg)

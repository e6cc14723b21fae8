#pragma once

#include "package/battle/model/BattleDefine.h"
#include "package/common/GameTypes.h"

struct VideoVsPlayer {
    PlayerId player_id;
    std::string player_name;
    int player_head = 1, player_lvl = 1, player_server_id = 0;
    Amount player_fight = 0;
    /// Of the ranked seasons; 0 for none.
    int player_dan = 0, player_rank = 0;
    FIELDS(player_id, player_name, player_head, player_lvl, player_server_id, player_fight, player_dan, player_rank)
};

/// A match of several stored fights, which are played one after another.
struct VideoVsRecord {
    BattleId battle_number;
    /// Among the matches of the ranked seasons, any other value marks one of a promotion series.
    BattleListType type{};
    std::vector<BattleId> video_id_list;
    /// 1 when the attacking side won.
    int win_side = 0;
    std::int64_t timestamp = 0;
    std::string vs_point;
    /// What these mean depends on the mode.
    std::vector<Amount> data_list;
    std::vector<VideoVsPlayer> atk_player, def_player;
    /// Added when the match arrives.
    ItemCounts awardList;
    FIELDS(battle_number, type, video_id_list, win_side, timestamp, vs_point, data_list, atk_player, def_player,
           awardList)
};

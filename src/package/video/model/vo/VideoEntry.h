#pragma once

#include "package/battle/BattleProtocol.h"

/// A finished battle as every list of records has it.
struct VideoEntry {
    BattleId battle_id;
    std::int64_t time = 0;
    /// Seen from the left side: 1 won, 3 a draw, and any other value lost.
    int result = 0;
    BATTLE_TYPE type{};
    int sub_type = 0, round = 0;
    std::vector<BattleElement> element_list;
    std::optional<BattlePlayerInfo> attack_player_info, def_player_info;
    /// Whether the player has liked it, and whether it is in his collection.
    bool favour = false, collect = false;
    int share_num = 0, favour_num = 0, play_num = 0;
    // Added when the list arrives.
    /// In place of the round limit of the battle type.
    std::optional<int> maxRound;
    /// Of a ladder's list.
    int rank_type = 0;
    FIELDS(battle_id, time, result, type, sub_type, round, element_list, attack_player_info, def_player_info, favour,
           collect, share_num, favour_num, play_num, maxRound, rank_type)
};

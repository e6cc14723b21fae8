#pragma once

#include "package/activity/ActivityRecords.h"

/// A player who has come by this player's code.
struct InvitedPlayer {
    PlayerId player_id;
    std::string player_name;
    int player_head = 0, player_head_bg = 0;
    int player_level = 0, player_vip = 0;
    Amount player_fight = 0;
    FIELDS(player_id, player_name, player_head, player_head_bg, player_level, player_vip, player_fight)
};

struct SC_REFERRAL_CODE_INFO {
    /// Each text is around the first parameter.
    ActivityGoals taskList;
    std::vector<InvitedPlayer> friendList;
    /// This player's own.
    std::string code;
    PACKET(SC_REFERRAL_CODE_INFO, 103001, taskList, friendList, code)
};

/// Trades a gift code for its gift.
struct CS_ACTIVATION_CODE_EXCHANGE {
    std::string code;
    PACKET(CS_ACTIVATION_CODE_EXCHANGE, 103002, code)
};
struct SC_ACTIVATION_CODE_EXCHANGE {
    int result = 0;
    PACKET(SC_ACTIVATION_CODE_EXCHANGE, 103003, result)
};

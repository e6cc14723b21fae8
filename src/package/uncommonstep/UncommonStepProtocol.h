#pragma once

#include "package/common/GameTypes.h"

/// What a player has reached in one ranked season, or, as season 0, in all of them.
struct SharedSeasonNote {
    int season = 0;
    int dan = 0, dan_history = 0;
    int score = 0, score_history = 0;
    int normal_win_count = 0, king_win_count = 0;
    /// In whole percents.
    int normal_win_rate = 0, king_win_rate = 0;
    Amount damage = 0;
    int win_streak = 0;
    HeroTid mvp_hero_tid;
    PlayerId opponent_id;
    int opponent_head = 0, opponent_lvl = 0;
    std::string opponent_name;
    int opponent_server_id = 0;
    Amount opponent_fight_1 = 0, opponent_fight_2 = 0;
    FIELDS(season, dan, dan_history, score, score_history, normal_win_count, king_win_count, normal_win_rate,
           king_win_rate, damage, win_streak, mvp_hero_tid, opponent_id, opponent_head, opponent_lvl, opponent_name,
           opponent_server_id, opponent_fight_1, opponent_fight_2)
};

/// The card that a player has shared in the chat.
struct SC_CHAT_CFDWS_SEASON_NOTES_INFO {
    std::vector<SharedSeasonNote> seasonInfoList;
    PACKET(SC_CHAT_CFDWS_SEASON_NOTES_INFO, 49001, seasonInfoList)
};

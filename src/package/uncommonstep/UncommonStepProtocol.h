#pragma once

#include "base/Json.h"
#include "package/common/GameTypes.h"
#include "package/common/MatchedPlayer.h"
#include "package/fashion/FashionKeys.h"
#include "package/props/PropsDefine.h"
#include "package/uncommonstep/model/UncommonStepDefine.h"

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

// The regular season: matched fights on the ladder of dans.

struct CS_GET_CFDWS_REGULAR_SEASON_INFO {
    PACKET(CS_GET_CFDWS_REGULAR_SEASON_INFO, 49002)
};
struct SC_GET_CFDWS_REGULAR_SEASON_INFO {
    /// The season's number is also its name.
    int season = 0;
    int area = 0;
    std::int64_t begin_time = 0, end_time = 0;
    /// 0 for none.
    int dan = 0;
    int dan_exp = 0, buffer_exp = 0;
    /// The dan whose first-reach reward is on offer.
    int reward_dan = 0;
    DanRewardState reward_state{};
    /// What is left of today's challenges, and what was bought.
    int challenge_count = 0, buy_count = 0;
    /// 0 for none.
    int rank = 0;
    /// The matches of the series that leads out of the dan, in order; empty while there is none.
    std::vector<SeriesMatch> promotion_list;
    PACKET(SC_GET_CFDWS_REGULAR_SEASON_INFO, 49003, season, area, begin_time, end_time, dan, dan_exp, buffer_exp,
           reward_dan, reward_state, challenge_count, buy_count, rank, promotion_list)
};

/// Season 0 stands for all of them.
struct CS_GET_CFDWS_SEASON_NOTES_INFO {
    int season = 0;
    PACKET(CS_GET_CFDWS_SEASON_NOTES_INFO, 49004, season)
};
/// As `SharedSeasonNote`.
struct SC_GET_CFDWS_SEASON_NOTES_INFO {
    int dan = 0, dan_history = 0;
    int score = 0, score_history = 0;
    int normal_win_count = 0, king_win_count = 0;
    int normal_win_rate = 0, king_win_rate = 0;
    Amount damage = 0;
    int win_streak = 0;
    HeroTid mvp_hero_tid;
    PlayerId opponent_id;
    int opponent_head = 0, opponent_lvl = 0;
    std::string opponent_name;
    int opponent_server_id = 0;
    Amount opponent_fight_1 = 0, opponent_fight_2 = 0;
    PACKET(SC_GET_CFDWS_SEASON_NOTES_INFO, 49005, dan, dan_history, score, score_history, normal_win_count,
           king_win_count, normal_win_rate, king_win_rate, damage, win_streak, mvp_hero_tid, opponent_id, opponent_head,
           opponent_lvl, opponent_name, opponent_server_id, opponent_fight_1, opponent_fight_2)
};

struct CS_CFDWS_BUY_COUNT {
    PACKET(CS_CFDWS_BUY_COUNT, 49006)
};
struct SC_CFDWS_BUY_COUNT {
    int challenge_count = 0, buy_count = 0;
    Json unread;
    PACKET(SC_CFDWS_BUY_COUNT, 49007, challenge_count, buy_count, unread)
};

/// Also buys the challenge for a player who has none left.
struct CS_CFDWS_REGULAR_SEASON_MATCH {
    PACKET(CS_CFDWS_REGULAR_SEASON_MATCH, 49008)
};
struct SC_CFDWS_REGULAR_SEASON_MATCH {
    /// Only the first counts; empty when nobody was found.
    std::vector<MatchedPlayer> players;
    /// The seconds that have passed since the match.
    int wait = 0;
    PACKET(SC_CFDWS_REGULAR_SEASON_MATCH, 49009, players, wait)
};

/// Answered by a video list.
struct CS_GET_CFDWS_VIDEO_DETAILS {
    BattleId battle_number;
    PACKET(CS_GET_CFDWS_VIDEO_DETAILS, 49010, battle_number)
};

/// Claims the first-reach reward on offer.
struct CS_GET_CFDWS_REWARD {
    PACKET(CS_GET_CFDWS_REWARD, 49011)
};
struct SC_GET_CFDWS_REWARD {
    int result = 0;
    PACKET(SC_GET_CFDWS_REWARD, 49012, result)
};

struct CS_GET_CFDWS_GROUP_LIST {
    PACKET(CS_GET_CFDWS_GROUP_LIST, 49013)
};
struct SC_GET_CFDWS_GROUP_LIST {
    /// Ids of zones.
    std::vector<int> group_list;
    PACKET(SC_GET_CFDWS_GROUP_LIST, 49014, group_list)
};

/// One of the best of a zone.
struct ZoneHonour {
    std::string player_name;
    Amount player_fight = 0;
    /// The player's image, and its skin.
    int player_head = 0;
    SkinKey fashion_id;
    int fashion_lv = 0;
    FIELDS(player_name, player_fight, player_head, fashion_id, fashion_lv)
};
struct ZoneSeason {
    int season = 0;
    /// In the order of their ranks.
    std::vector<ZoneHonour> rank_list;
    FIELDS(season, rank_list)
};
struct CS_GET_CFDWS_GROUP_RANK_INFO {
    int group_id = 0;
    PACKET(CS_GET_CFDWS_GROUP_RANK_INFO, 49015, group_id)
};
struct SC_GET_CFDWS_GROUP_RANK_INFO {
    int group_id = 0;
    std::vector<ZoneSeason> list;
    PACKET(SC_GET_CFDWS_GROUP_RANK_INFO, 49016, group_id, list)
};

// The paid course.

struct CourseAwardState {
    int task_id = 0;
    ITEM_AWARD_STATE state{};
    FIELDS(task_id, state)
};
struct CS_GET_DAN_COURSE_INFO {
    PACKET(CS_GET_DAN_COURSE_INFO, 49017)
};
struct SC_GET_DAN_COURSE_INFO {
    bool is_bought = false;
    int pay_id = 0;
    /// In hundredths.
    int pay_price = 0;
    /// The key of the course's row.
    int buy_group = 0;
    /// Of the paid awards, by the task of their goal.
    Columns<CourseAwardState> award_list;
    int win_count = 0;
    std::int64_t end_time = 0;
    PACKET(SC_GET_DAN_COURSE_INFO, 49018, is_bought, pay_id, pay_price, buy_group, award_list, win_count, end_time)

    ITEM_AWARD_STATE getAwardState(int taskId) const {
        for (const CourseAwardState& award : award_list)
            if (award.task_id == taskId) return award.state;
        return ITEM_AWARD_STATE::NotGet;
    }
};
/// Claims all that can be claimed.
struct CS_GET_DAN_COURSE_AWARD {
    PACKET(CS_GET_DAN_COURSE_AWARD, 49019)
};

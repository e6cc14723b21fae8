/*
 * Declares the messages between the championship and the server: CS marks requests, SC marks
 * answers and announcements. Each PACKET line gives a message its number and names its fields, if
 * it has any, in the order of declaration. The base info is the full picture, which the model
 * stores whole; the two update messages later overwrite parts of that copy. Requests for matches
 * and brackets carry a RequestType that comes back in the answer, so that a page knows which of
 * its questions was answered.
 */
#pragma once

#include "package/champion/ChampionRecords.h"
#include "package/champion/model/ChampionDefine.h"

struct CS_GET_CHAMPION_BASE_INFO {
    PACKET(CS_GET_CHAMPION_BASE_INFO, 42001)
};
struct SC_GET_CHAMPION_BASE_INFO {
    ChampionDefine::Champion_State state = ChampionDefine::Champion_State::Not;
    /// When the state ends.
    std::int64_t timestamp = 0;
    /// 0 for none.
    int now_rank = 0, history_rank = 0;
    std::int64_t begin_time = 0, end_time = 0;
    /// Not read.
    int curtain_switch = 0;
    /// The best first.
    std::vector<ChampionHallEntry> rank_list;
    // Stage and round divide up the Doing state further. They change through
    // SC_UPDATE_CHAMPION_STAGE, apart from the state itself.
    ChampionDefine::Champion_Battle_Stage stage{};
    int round = 0;
    /// When the stage ends.
    std::int64_t stage_timestamp = 0;
    PACKET(SC_GET_CHAMPION_BASE_INFO, 42002, state, timestamp, now_rank, history_rank, begin_time, end_time,
           curtain_switch, rank_list, stage, round, stage_timestamp)
};
// Replaces the state and its three times in the model's copy of the base info. Ranks, hall, stage
// and round keep their last values.
struct SC_UPDATE_CHAMPION_STATE {
    ChampionDefine::Champion_State state = ChampionDefine::Champion_State::Not;
    std::int64_t timestamp = 0, begin_time = 0, end_time = 0;
    PACKET(SC_UPDATE_CHAMPION_STATE, 42003, state, timestamp, begin_time, end_time)
};
// A GUESS update with round 0 and stage_timestamp 0 means that bets open again in the same round.
// The model then takes over the stage alone and keeps the round and time it has.
struct SC_UPDATE_CHAMPION_STAGE {
    ChampionDefine::Champion_Battle_Stage stage{};
    int round = 0;
    std::int64_t stage_timestamp = 0;
    PACKET(SC_UPDATE_CHAMPION_STAGE, 42004, stage, round, stage_timestamp)
};

// The lists hold one match, or none.

struct CS_GET_MY_COMPETITION_INFO {
    ChampionDefine::RequestType type{};
    PACKET(CS_GET_MY_COMPETITION_INFO, 42005, type)
};
struct SC_GET_MY_COMPETITION_INFO {
    ChampionDefine::RequestType type{};
    // toMatchAnswer passes on the first element, or nothing when the list is empty; a second one
    // would be ignored.
    std::vector<ChampionVsInfoVo> vs_list;
    PACKET(SC_GET_MY_COMPETITION_INFO, 42006, type, vs_list)
};
struct CS_GET_MY_GUESS_VS_INFO {
    ChampionDefine::RequestType type{};
    PACKET(CS_GET_MY_GUESS_VS_INFO, 42007, type)
};
struct SC_GET_MY_GUESS_VS_INFO {
    ChampionDefine::RequestType type{};
    std::vector<ChampionVsInfoVo> vs_list;
    PACKET(SC_GET_MY_GUESS_VS_INFO, 42008, type, vs_list)
};
struct CS_GET_CHAMPION_VS_INFO {
    ChampionDefine::RequestType type{};
    // The round is part of the number: 700012 / 100000 gives round 7, the first of the knockout.
    int battle_number = 0;
    PACKET(CS_GET_CHAMPION_VS_INFO, 42009, type, battle_number)
};
struct SC_GET_CHAMPION_VS_INFO {
    ChampionDefine::RequestType type{};
    std::vector<ChampionVsInfoVo> vs_list;
    PACKET(SC_GET_CHAMPION_VS_INFO, 42010, type, vs_list)
};

struct CS_GET_MY_GUESS_COIN {
    PACKET(CS_GET_MY_GUESS_COIN, 42011)
};
// The model replaces its coins and its bet together with this answer, so both fields must be
// filled each time. Until the first answer it holds the id "0", which Tournament reads as no bet.
struct SC_GET_MY_GUESS_COIN {
    Amount guessCoin = 0;
    /// On whom the player has bet in this round; none while he has not.
    PlayerId guessPlayerId;
    PACKET(SC_GET_MY_GUESS_COIN, 42012, guessCoin, guessPlayerId)
};
struct CS_CHAMPION_PLAYER_GUESS {
    int battle_number = 0;
    Amount amount = 0;
    // The side that is backed, one of the two players of the match in battle_number.
    PlayerId player_id;
    PACKET(CS_CHAMPION_PLAYER_GUESS, 42013, battle_number, amount, player_id)
};
struct SC_CHAMPION_PLAYER_GUESS {
    int result = 0;
    PACKET(SC_CHAMPION_PLAYER_GUESS, 42014, result)
};
/// What a bet has brought.
struct SC_GET_CHAMPION_COIN {
    int round = 0;
    Amount amount = 0;
    PACKET(SC_GET_CHAMPION_COIN, 42015, round, amount)
};
/// Answered with the hero's card.
struct CS_GET_GUESS_PLAYER_HERO_INFO {
    PlayerId player_id;
    int hero_tid = 0;
    PACKET(CS_GET_GUESS_PLAYER_HERO_INFO, 42016, player_id, hero_tid)
};

struct CS_GET_TOP_32_GROUP_INFO {
    ChampionDefine::RequestType type{};
    PACKET(CS_GET_TOP_32_GROUP_INFO, 42017, type)
};
/// Only the first record of a group counts.
struct SC_GET_TOP_32_GROUP_INFO {
    ChampionDefine::RequestType type{};
    /// The match that is open for bets.
    int guess_battle_num = 0;
    // Within a record the matches come last one first, so the front of its list is the group's
    // latest match.
    std::vector<ChampionGroup> group1, group2, group3, group4;
    PACKET(SC_GET_TOP_32_GROUP_INFO, 42018, type, guess_battle_num, group1, group2, group3, group4)
};
struct CS_GET_TOP_4_GROUP_INFO {
    ChampionDefine::RequestType type{};
    PACKET(CS_GET_TOP_4_GROUP_INFO, 42019, type)
};
struct SC_GET_TOP_4_GROUP_INFO {
    ChampionDefine::RequestType type{};
    int guess_battle_num = 0;
    // A list here, although ChampionTop4Answer hands the pages a single group.
    std::vector<ChampionGroup> groups;
    PACKET(SC_GET_TOP_4_GROUP_INFO, 42020, type, guess_battle_num, groups)
};

struct CS_GET_MY_CHAMPION_VS_LOG {
    PACKET(CS_GET_MY_CHAMPION_VS_LOG, 42021)
};
struct SC_GET_MY_CHAMPION_VS_LOG {
    std::vector<ChampionMatchLog> log_list;
    PACKET(SC_GET_MY_CHAMPION_VS_LOG, 42022, log_list)
};
struct CS_GET_MY_CHAMPION_GUESS_LOG {
    PACKET(CS_GET_MY_CHAMPION_GUESS_LOG, 42023)
};
struct SC_GET_MY_CHAMPION_GUESS_LOG {
    std::vector<ChampionGuessLog> log_list;
    PACKET(SC_GET_MY_CHAMPION_GUESS_LOG, 42024, log_list)
};
struct CS_GET_CHAMPION_RANK {
    PACKET(CS_GET_CHAMPION_RANK, 42025)
};
struct SC_GET_CHAMPION_RANK {
    std::vector<ChampionRankEntry> rank_list;
    PACKET(SC_GET_CHAMPION_RANK, 42026, rank_list)
};

/// Costs one of the arena's likes.
struct CS_WORSHIP_PLAYER {
    PlayerId player_id;
    PACKET(CS_WORSHIP_PLAYER, 42027, player_id)
};
struct SC_WORSHIP_PLAYER {
    // Counting starts at 1, which makes Refused 2 and Unknown 3; a result of 0 matches none of
    // them.
    enum Result { Done = 1, Refused, Unknown };

    PlayerId player_id;
    Amount worship_count = 0;
    int result = Done;
    PACKET(SC_WORSHIP_PLAYER, 42028, player_id, worship_count, result)
};

// The end of a tournament. Type 1 is that of the ranked seasons.

struct SC_CHAMPION_TOP3_RESULT {
    // Tells for which tournament the result is meant; Champion has the value 2. The whole packet
    // is also the argument of ChampionTop3View.
    ChampionDefine::InfoType rankType = ChampionDefine::InfoType::Champion;
    std::int64_t time_stamp = 0;
    std::vector<ChampionTop3Entry> rank_list;
    PACKET(SC_CHAMPION_TOP3_RESULT, 42029, rankType, time_stamp, rank_list)
};
// Doubles as the argument of ChampionResultView, so a field changed here changes what that screen
// receives.
struct SC_MY_CHAMPION_RESULT {
    ChampionDefine::InfoType resultType = ChampionDefine::InfoType::Champion;
    int rank = 0, total_count = 0, win_count = 0;
    PACKET(SC_MY_CHAMPION_RESULT, 42030, resultType, rank, total_count, win_count)
};

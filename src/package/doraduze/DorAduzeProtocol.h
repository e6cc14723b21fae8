#pragma once

#include "package/doraduze/DorAduzeRecords.h"
#include "package/doraduze/model/DorAduzeDefine.h"

// Routes and pages count from 1. The answer to a list brings its first page, and `num` is always its full length.

/// Comes unasked; the client then asks for the stage's details.
struct SC_PUSH_HZ_STAGE {
    DorAduzeDefine::Stage stage{};
    /// When the stage ends.
    std::int64_t timestamp = 0;
    PACKET(SC_PUSH_HZ_STAGE, 55001, stage, timestamp)
};

/// Answered with the details of the stage that runs.
struct CS_GET_HZ_STAGE_INFO {
    PACKET(CS_GET_HZ_STAGE_INFO, 55002)
};
struct SC_GET_HZ_SIGN_UP_STAGE_INFO {
    int is_sign = 0;
    PACKET(SC_GET_HZ_SIGN_UP_STAGE_INFO, 55003, is_sign)
};
struct SC_GET_HZ_MATCH_STAGE_INFO {
    int is_sign = 0;
    PACKET(SC_GET_HZ_MATCH_STAGE_INFO, 55004, is_sign)
};
struct SC_GET_HZ_PREPARE_STAGE_INFO {
    int is_sign = 0;
    int vs_server_id = 0;
    int join_team_id = 0;
    PACKET(SC_GET_HZ_PREPARE_STAGE_INFO, 55005, is_sign, vs_server_id, join_team_id)
};
struct SC_GET_HZ_MARCH_STAGE_INFO {
    int is_sign = 0;
    std::int64_t start_time = 0;
    int vs_server_id = 0;
    int join_team_id = 0;
    PACKET(SC_GET_HZ_MARCH_STAGE_INFO, 55006, is_sign, start_time, vs_server_id, join_team_id)
};
/// Also after the end of the battle.
struct SC_GET_HZ_BATTLE_STAGE_INFO {
    int is_sign = 0;
    std::int64_t start_time = 0;
    int vs_server_id = 0;
    std::vector<DorAduzeTroopBattleInfoVo> battle_list;
    int join_team_id = 0;
    PACKET(SC_GET_HZ_BATTLE_STAGE_INFO, 55007, is_sign, start_time, vs_server_id, battle_list, join_team_id)
};

struct CS_GET_HZ_SCHEDULE {
    PACKET(CS_GET_HZ_SCHEDULE, 55008)
};
struct SC_GET_HZ_STAGE {
    /// When each stage begins, from the sign-up to the end.
    std::vector<std::int64_t> stage_times = std::vector<std::int64_t>(6);
    int is_sign = 0;
    int vs_server_id = 0;
    /// Troops that have taken a route.
    int team_num = 0;
    /// 0 for none.
    int win_server_id = 0;
    PACKET(SC_GET_HZ_STAGE, 55009, stage_times, is_sign, vs_server_id, team_num, win_server_id)
};

/// Signs up. The state of the stage follows.
struct CS_PLAYER_SIGN {
    PACKET(CS_PLAYER_SIGN, 55010)
};
struct SC_HZ_RED_LIST {
    std::vector<DorAduzeDefine::RED_ID> ids;
    PACKET(SC_HZ_RED_LIST, 55011, ids)
};

// The troops on a route of the own server.

struct CS_GET_HZ_TEAM_INFO {
    int team_id = 0;
    PACKET(CS_GET_HZ_TEAM_INFO, 55012, team_id)
};
struct SC_GET_HZ_TEAM_INFO_BY_STAGE {
    int team_id = 0;
    /// The route of the player's own troop.
    int join_team_id = 0;
    int num = 0;
    std::vector<DorAduzeTroopInfoVo> list;
    PACKET(SC_GET_HZ_TEAM_INFO_BY_STAGE, 55013, team_id, join_team_id, num, list)
};
struct CS_GET_HZ_TEAM_PAGE_INFO {
    int team_id = 0, page = 0;
    PACKET(CS_GET_HZ_TEAM_PAGE_INFO, 55014, team_id, page)
};
struct SC_GET_HZ_TEAM_PAGE_INFO {
    int team_id = 0, page = 0, num = 0;
    std::vector<DorAduzeTroopInfoVo> list;
    PACKET(SC_GET_HZ_TEAM_PAGE_INFO, 55015, team_id, page, num, list)
};
/// Leads the player's troop to a route; 0 takes it off.
struct CS_HZ_JOIN_TEAM {
    int team_id = 0;
    PACKET(CS_HZ_JOIN_TEAM, 55016, team_id)
};
struct SC_HZ_JOIN_TEAM {
    int team_id = 0;
    int result = 0;
    PACKET(SC_HZ_JOIN_TEAM, 55017, team_id, result)
};

// The fights on a route. The server names the two sides in any order.

struct CS_GET_HZ_BATTLE_INFO_BY_TROOP {
    int team_id = 0;
    PACKET(CS_GET_HZ_BATTLE_INFO_BY_TROOP, 55018, team_id)
};
struct SC_GET_HZ_BATTLE_INFO_BY_TROOP {
    int team_id = 0;
    int server_id_1 = 0, server_id_2 = 0;
    int max_team_1 = 0, max_team_2 = 0;
    /// Troops that still stand.
    int surplus_team_1 = 0, surplus_team_2 = 0;
    int vs_num = 0;
    int surplus_player_num = 0;
    std::vector<DorAduzeVsInfoVo> vs_list;
    DorAduzeSurplusVo surplus_player_list;
    /// Negative while the route is undecided, and 0 for a draw.
    int win_server_id = -1;
    PACKET(SC_GET_HZ_BATTLE_INFO_BY_TROOP, 55019, team_id, server_id_1, server_id_2, max_team_1, max_team_2,
           surplus_team_1, surplus_team_2, vs_num, surplus_player_num, vs_list, surplus_player_list, win_server_id)
};
struct CS_GER_HZ_VS_LIST_BY_PAGE {
    int team_id = 0, page = 0;
    PACKET(CS_GER_HZ_VS_LIST_BY_PAGE, 55020, team_id, page)
};
struct SC_GER_HZ_VS_LIST_BY_PAGE {
    int team_id = 0, page = 0, num = 0;
    std::vector<DorAduzeVsInfoVo> vs_list;
    PACKET(SC_GER_HZ_VS_LIST_BY_PAGE, 55021, team_id, page, num, vs_list)
};
struct CS_GER_HZ_SURPLUS_PLAYER_LIST_BY_PAGE {
    int team_id = 0, page = 0;
    PACKET(CS_GER_HZ_SURPLUS_PLAYER_LIST_BY_PAGE, 55022, team_id, page)
};
struct SC_GER_HZ_SURPLUS_PLAYER_LIST_BY_PAGE {
    int team_id = 0, page = 0, num = 0;
    DorAduzeSurplusVo surplus_player_list;
    PACKET(SC_GER_HZ_SURPLUS_PLAYER_LIST_BY_PAGE, 55023, team_id, page, num, surplus_player_list)
};
struct CS_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP {
    int team_id = 0;
    PACKET(CS_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP, 55024, team_id)
};
struct SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP {
    int team_id = 0;
    int server_id_1 = 0, server_id_2 = 0;
    int max_team_1 = 0, max_team_2 = 0;
    int surplus_team_1 = 0, surplus_team_2 = 0;
    int vs_num = 0;
    std::vector<DorAduzeVsInfoVo> vs_list;
    PACKET(SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP, 55025, team_id, server_id_1, server_id_2, max_team_1, max_team_2,
           surplus_team_1, surplus_team_2, vs_num, vs_list)
};
struct CS_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP_BY_PAGE {
    int team_id = 0, page = 0;
    PACKET(CS_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP_BY_PAGE, 55026, team_id, page)
};
struct SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP_BY_PAGE {
    int team_id = 0, page = 0, num = 0;
    std::vector<DorAduzeVsInfoVo> vs_list;
    PACKET(SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP_BY_PAGE, 55027, team_id, page, num, vs_list)
};
/// Asks for one fight, seen by that player.
struct CS_GET_HZ_BATTLE_INFO_BY_NUM {
    int battle_num = 0;
    PlayerId player_id;
    PACKET(CS_GET_HZ_BATTLE_INFO_BY_NUM, 55028, battle_num, player_id)
};
struct SC_GET_HZ_BATTLE_INFO_BY_NUM {
    DorAduzeBattleInfoVo battle_info;
    PlayerId player_id;
    PACKET(SC_GET_HZ_BATTLE_INFO_BY_NUM, 55029, battle_info, player_id)
};

struct CS_GET_HZ_PLAYER_KILL_LIST {
    PACKET(CS_GET_HZ_PLAYER_KILL_LIST, 55030)
};
struct SC_GET_HZ_PLAYER_KILL_LIST {
    int player_num = 0;
    std::vector<DorAduzeKillInfoVo> list;
    /// Negative for a player who takes no part.
    int my_kill_num = -1;
    PACKET(SC_GET_HZ_PLAYER_KILL_LIST, 55031, player_num, list, my_kill_num)
};
struct CS_GET_HZ_PLAYER_KILL_LIST_BY_PAGE {
    int page = 0;
    PACKET(CS_GET_HZ_PLAYER_KILL_LIST_BY_PAGE, 55032, page)
};
struct SC_GET_HZ_PLAYER_KILL_LIST_BY_PAGE {
    int page = 0, num = 0;
    std::vector<DorAduzeKillInfoVo> list;
    PACKET(SC_GET_HZ_PLAYER_KILL_LIST_BY_PAGE, 55033, page, num, list)
};

// Bets on the featured fight of each round.

struct CS_GET_HZ_GUESS_INFO {
    PACKET(CS_GET_HZ_GUESS_INFO, 55034)
};
struct SC_GET_HZ_GUESS_INFO {
    int round = 0;
    DorAduzeDefine::DorAduze_Battle_Stage stage{};
    /// When the stage ends.
    std::int64_t timestamp = 0;
    DorAduzeBattlePlayerInfoVo player1, player2;
    PlayerId win_player;
    int battle_num = 0;
    BattleId battle_id;
    PACKET(SC_GET_HZ_GUESS_INFO, 55035, round, stage, timestamp, player1, player2, win_player, battle_num, battle_id)

    bool getIsEnd() const {
        using DorAduzeDefine::DorAduze_Battle_Stage;
        return stage == DorAduze_Battle_Stage::Battle_Result || stage == DorAduze_Battle_Stage::End;
    }
};
/// Comes unasked.
struct SC_UPDATE_HZ_GUESS_STAGE {
    DorAduzeDefine::DorAduze_Battle_Stage stage{};
    int round = 0;
    std::int64_t timestamp = 0;
    PACKET(SC_UPDATE_HZ_GUESS_STAGE, 55036, stage, round, timestamp)
};
struct CS_GET_HZ_MY_GUESS_COIN {
    PACKET(CS_GET_HZ_MY_GUESS_COIN, 55037)
};
struct SC_GET_HZ_MY_GUESS_COIN {
    Amount num = 0;
    /// On whom the player has bet in this round; "0" for nobody.
    PlayerId player_id;
    PACKET(SC_GET_HZ_MY_GUESS_COIN, 55038, num, player_id)
};
struct CS_HZ_PLAYER_GUESS {
    int battle_num = 0;
    Amount num = 0;
    PlayerId player_id;
    PACKET(CS_HZ_PLAYER_GUESS, 55039, battle_num, num, player_id)
};
struct SC_HZ_PLAYER_GUESS {
    int result = 0;
    PACKET(SC_HZ_PLAYER_GUESS, 55040, result)
};
/// What a bet has brought.
struct SC_GET_HZ_COIN {
    int round = 0;
    Amount num = 0;
    PACKET(SC_GET_HZ_COIN, 55041, round, num)
};
struct CS_GET_MY_HZ_GUESS_LOG {
    PACKET(CS_GET_MY_HZ_GUESS_LOG, 55042)
};
struct SC_GET_MY_HZ_GUESS_LOG {
    std::vector<DorAduzeGuessLogVo> log_list;
    PACKET(SC_GET_MY_HZ_GUESS_LOG, 55043, log_list)
};

// The happy encounters of the march.

struct CS_GET_HZ_HAPPY_ENCOUNTER_LOG {
    PACKET(CS_GET_HZ_HAPPY_ENCOUNTER_LOG, 55044)
};
struct SC_GET_HZ_HAPPY_ENCOUNTER_LOG {
    std::int64_t start_time = 0;
    /// 1 while there is something to claim.
    int is_get = 0;
    std::vector<DorAduzeTripsVo> list;
    PACKET(SC_GET_HZ_HAPPY_ENCOUNTER_LOG, 55045, start_time, is_get, list)
};
struct CS_GET_HZ_HAPPY_ENCOUNTER_REWARD {
    PACKET(CS_GET_HZ_HAPPY_ENCOUNTER_REWARD, 55046)
};
struct SC_GET_HZ_HAPPY_ENCOUNTER_REWARD {
    int result = 0;
    PACKET(SC_GET_HZ_HAPPY_ENCOUNTER_REWARD, 55047, result)
};

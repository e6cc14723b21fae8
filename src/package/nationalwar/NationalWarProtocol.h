#pragma once

#include "package/nationalwar/model/NationalWarDefine.h"
#include "package/nationalwar/model/NationalWarRecords.h"

// The war and its map. All of this comes unasked.

struct SC_NATIONAL_WAR_STAGE {
    NationalWarDefine::Stage stage{};
    std::int64_t endTime = 0;
    std::vector<NationalWarCityVo> cities;
    /// In the order of their flags.
    std::vector<NationalWarServerVo> servers;
    /// 0 for none.
    int season = 0;
    int myServerId = 0;
    /// Where the player stands.
    int myCityId = 0;
    int isSuspended = 0;
    PACKET(SC_NATIONAL_WAR_STAGE, 59001, stage, endTime, cities, servers, season, myServerId, myCityId, isSuspended)
};
struct SC_NATIONAL_UPDATE_CITY_LIST {
    std::vector<NationalWarCityVo> cities;
    PACKET(SC_NATIONAL_UPDATE_CITY_LIST, 59002, cities)
};
struct SC_NATIONAL_UPDATE_SERVER_LIST {
    std::vector<NationalWarServerVo> servers;
    PACKET(SC_NATIONAL_UPDATE_SERVER_LIST, 59003, servers)
};
struct SC_NATIONAL_WAR_EVENT {
    int cityId = 0, eventId = 0;
    std::int64_t endTime = 0;
    PACKET(SC_NATIONAL_WAR_EVENT, 59004, cityId, eventId, endTime)
};
/// The attacks and moves that the player has left, and when the next of each comes.
struct SC_NATIONAL_WAR_ST {
    int attacks = 0;
    std::int64_t attackRecovery = 0;
    int moves = 0;
    std::int64_t moveRecovery = 0;
    PACKET(SC_NATIONAL_WAR_ST, 59005, attacks, attackRecovery, moves, moveRecovery)
};
/// The player stands in another city now.
struct SC_NATIONAL_UPDATE_LAST_CITY {
    int cityId = 0;
    PACKET(SC_NATIONAL_UPDATE_LAST_CITY, 59006, cityId)
};
struct SC_NATIONAL_NOTE {
    std::string text;
    PACKET(SC_NATIONAL_NOTE, 59007, text)
};

/// Both are answered by what they change.
struct CS_NATIONAL_BATTLE_CITY {
    int cityId = 0;
    PACKET(CS_NATIONAL_BATTLE_CITY, 59008, cityId)
};
struct CS_NATIONAL_MOVE_CITY {
    int cityId = 0;
    PACKET(CS_NATIONAL_MOVE_CITY, 59009, cityId)
};

/// Asks who stands in a city.
struct CS_NATIONAL_CITY_INFO {
    int cityId = 0;
    PACKET(CS_NATIONAL_CITY_INFO, 59010, cityId)
};
struct NationalCityPlayer {
    /// "0" for somebody without a card.
    PlayerId player_id;
    std::string player_name;
    FIELDS(player_id, player_name)
};
struct SC_NATIONAL_CITY_INFO {
    int cityId = 0;
    Columns<NationalCityPlayer> players;
    PACKET(SC_NATIONAL_CITY_INFO, 59011, cityId, players)
};

/// Claims the reward of the war.
struct CS_NATIONAL_REWARD {
    PACKET(CS_NATIONAL_REWARD, 59012)
};
/// 1 while it can be claimed.
struct SC_NATIONAL_REWARD {
    int state = 0;
    PACKET(SC_NATIONAL_REWARD, 59013, state)
};

enum class NationalLogType { War = 1, Own };
struct CS_NATIONAL_LOGS {
    NationalLogType type{};
    PACKET(CS_NATIONAL_LOGS, 59014, type)
};
struct NationalLogEntry {
    std::int64_t time = 0;
    std::string content;
    FIELDS(time, content)
};
struct SC_NATIONAL_LOGS {
    NationalLogType type{};
    /// The newest last.
    Columns<NationalLogEntry> list;
    PACKET(SC_NATIONAL_LOGS, 59015, type, list)
};

/// Asks for one of the rankings that the server keeps, from 1.
struct CS_NATIONAL_RANK_LIST {
    int type = 0;
    PACKET(CS_NATIONAL_RANK_LIST, 59016, type)
};
struct NationalRankEntry {
    int server_id = 0;
    std::string player_name;
    Amount value = 0;
    FIELDS(server_id, player_name, value)
};
struct SC_NATIONAL_RANK_LIST {
    int type = 0;
    Columns<NationalRankEntry> list;
    /// The player's own; rank 0 for none.
    int rank = 0;
    Amount value = 0;
    PACKET(SC_NATIONAL_RANK_LIST, 59017, type, list, rank, value)
};

// The tasks for the season's war flag.

struct SC_NATIONAL_FLAG_TASK {
    /// Of the flag itself.
    ITEM_AWARD_STATE finalState{};
    std::vector<NationalWarFlagTaskInfoVo> tasks;
    PACKET(SC_NATIONAL_FLAG_TASK, 59018, finalState, tasks)
};
struct CS_NATIONAL_FLAG_TASK_AWARD {
    int taskId = 0;
    PACKET(CS_NATIONAL_FLAG_TASK_AWARD, 59019, taskId)
};
struct CS_NATIONAL_FLAG_TASK_FINAL_AWARD {
    PACKET(CS_NATIONAL_FLAG_TASK_FINAL_AWARD, 59020)
};

// The lucky dial.

struct CS_NATIONAL_DIAL {
    PACKET(CS_NATIONAL_DIAL, 59021)
};
struct SC_NATIONAL_DIAL {
    Columns<NationalDialPrize> previewList;
    /// The item that a draw costs.
    int costTid = 0;
    PACKET(SC_NATIONAL_DIAL, 59022, previewList, costTid)
};
struct SC_NATIONAL_DIAL_DRAW_RECORD {
    Columns<NationalDialRecord> records;
    PACKET(SC_NATIONAL_DIAL_DRAW_RECORD, 59023, records)
};

enum class NationalDraw { One = 1, Five };
struct CS_NATIONAL_DIAL_DRAW {
    NationalDraw type{};
    PACKET(CS_NATIONAL_DIAL_DRAW, 59024, type)
};
struct SC_NATIONAL_DIAL_DRAW {
    NationalDraw type{};
    /// The prizes, in the order in which they were won.
    std::vector<int> ids;
    PACKET(SC_NATIONAL_DIAL_DRAW, 59025, type, ids)
};

#pragma once

#include "base/Json.h"
#include "package/guild/war/model/GuildWarRecords.h"
#include "package/mergeserver/model/MergeServerRecords.h"

/// Comes unasked.
struct SC_GET_MERGE_BATTLE_STATE {
    MergeState state{};
    std::int64_t endTime = 0;
    PACKET(SC_GET_MERGE_BATTLE_STATE, 60001, state, endTime)
};

struct CS_GET_MERGE_BATTLE_SERVER_LIST {
    PACKET(CS_GET_MERGE_BATTLE_SERVER_LIST, 60002)
};
struct SC_GET_MERGE_BATTLE_SERVER_LIST {
    Columns<MergeServerRecord> servers;
    PACKET(SC_GET_MERGE_BATTLE_SERVER_LIST, 60003, servers)
};

/// Asks for the line between the player's server and that one.
struct CS_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER {
    int partnerId = 0;
    PACKET(CS_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER, 60004, partnerId)
};
/// One or more lines of a server.
struct SC_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER {
    int serverId = 0;
    /// The servers at their other ends.
    std::vector<int> lineIds;
    /// Ten for each line.
    Columns<MergeCity> cities;
    std::vector<Amount> buffPoints;
    PACKET(SC_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER, 60005, serverId, lineIds, cities, buffPoints)
};
struct SC_UPDATE_MERGE_BATTLE_POS_STATE {
    Columns<MergeCityChange> changes;
    PACKET(SC_UPDATE_MERGE_BATTLE_POS_STATE, 60006, changes)
};

struct CS_GET_MERGE_BATTLE_PLAYER_BASE {
    PACKET(CS_GET_MERGE_BATTLE_PLAYER_BASE, 60007)
};
struct SC_GET_MERGE_BATTLE_PLAYER_BASE {
    /// Fights that the player has left.
    int fightCount = 0;
    Amount score = 0, serverScore = 0;
    PACKET(SC_GET_MERGE_BATTLE_PLAYER_BASE, 60008, fightCount, score, serverScore)
};
/// Not empty while something waits for the player.
struct SC_MERGE_BATTLE_RED_LIST {
    std::vector<int> ids;
    PACKET(SC_MERGE_BATTLE_RED_LIST, 60009, ids)
};

/// Asks for the defenders of a city.
struct CS_GET_MERGE_BATTLE_POS_INFO {
    int serverId = 0, partnerId = 0;
    int pos = 0;
    PACKET(CS_GET_MERGE_BATTLE_POS_INFO, 60010, serverId, partnerId, pos)
};
struct SC_GET_MERGE_BATTLE_POS_INFO {
    int pos = 0;
    Columns<MergeDefender> defenders;
    PACKET(SC_GET_MERGE_BATTLE_POS_INFO, 60011, pos, defenders)
};

/// Asks for one of them, by his place.
struct CS_GET_MERGE_BATTLE_PLAYER_INFO {
    int serverId = 0, defenderServerId = 0;
    int pos = 0, place = 0;
    PACKET(CS_GET_MERGE_BATTLE_PLAYER_INFO, 60012, serverId, defenderServerId, pos, place)
};
struct SC_GET_MERGE_BATTLE_PLAYER_INFO {
    Json unread;
    int head = 0, frame = 0, level = 0;
    int formation = 0;
    std::vector<ServerOtherHero> heroes;
    PACKET(SC_GET_MERGE_BATTLE_PLAYER_INFO, 60013, unread, head, frame, level, formation, heroes)
};

/// Asks for the attacks on him. The second server depends on the kind of defender.
struct CS_GET_MERGE_BATTLE_PLAYER_DEFENCE_INFO {
    int serverId = 0, recordServerId = 0;
    int pos = 0, place = 0;
    PACKET(CS_GET_MERGE_BATTLE_PLAYER_DEFENCE_INFO, 60014, serverId, recordServerId, pos, place)
};
struct SC_GET_MERGE_BATTLE_PLAYER_DEFENCE_INFO {
    PlayerId id;
    int formation = 0;
    std::vector<ServerOtherHero> hero_mapping_list;
    std::vector<GuildWarDefence> record_list;
    PACKET(SC_GET_MERGE_BATTLE_PLAYER_DEFENCE_INFO, 60015, id, formation, hero_mapping_list, record_list)
};

struct CS_GET_MERGE_BATTLE_LOG {
    GuildWarLogType type{};
    PACKET(CS_GET_MERGE_BATTLE_LOG, 60016, type)
};
struct SC_GET_MERGE_BATTLE_LOG {
    GuildWarLogType type{};
    std::vector<GuildWarLog> list;
    PACKET(SC_GET_MERGE_BATTLE_LOG, 60017, type, list)
};

struct CS_GET_MERGE_BATTLE_RANK {
    PACKET(CS_GET_MERGE_BATTLE_RANK, 60018)
};
struct SC_GET_MERGE_BATTLE_RANK {
    std::vector<GuildWarRank> list;
    PACKET(SC_GET_MERGE_BATTLE_RANK, 60019, list)
};

struct CS_GET_MERGE_BATTLE_LINK_RANK {
    PACKET(CS_GET_MERGE_BATTLE_LINK_RANK, 60020)
};
struct SC_GET_MERGE_BATTLE_LINK_RANK {
    Columns<MergeLinkRank> servers;
    PACKET(SC_GET_MERGE_BATTLE_LINK_RANK, 60021, servers)
};

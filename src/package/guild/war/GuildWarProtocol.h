#pragma once

#include "package/guild/war/model/GuildWarRecords.h"

/// The phase of the war, and the time at which it ends.
struct SC_CROSS_GUILD_BATTLE_STATE {
    int state = 0;
    std::int64_t time = 0;
    PACKET(SC_CROSS_GUILD_BATTLE_STATE, 104001, state, time)
};

struct CS_GET_GUILD_BATTLE_INFO {
    PACKET(CS_GET_GUILD_BATTLE_INFO, 104002)
};
struct SC_GET_GUILD_BATTLE_INFO {
    /// The player's challenges left.
    int challenge_count = 0;
    int buff_level = 0;
    std::string foe_guild_name, my_guild_name;
    std::vector<GuildWarTower> my_battle_list, foe_battle_list;
    std::vector<GuildWarRank> rank_list;
    PACKET(SC_GET_GUILD_BATTLE_INFO, 104003, challenge_count, buff_level, foe_guild_name, my_guild_name, my_battle_list,
           foe_battle_list, rank_list)
};
/// Something has changed on the map.
struct SC_UPDATE_GUILD_BATTLE_INFO {
    PACKET(SC_UPDATE_GUILD_BATTLE_INFO, 104004)
};

struct CS_GET_GUILD_BATTLE_MATCH_LIST {
    PACKET(CS_GET_GUILD_BATTLE_MATCH_LIST, 104005)
};
struct SC_GET_GUILD_BATTLE_MATCH_LIST {
    /// The pairing of the player's guild, if it takes part, and all others.
    std::vector<GuildWarMatch> myList, otherList;
    PACKET(SC_GET_GUILD_BATTLE_MATCH_LIST, 104006, myList, otherList)
};

/// Asks for a member of the foe guild, to challenge him.
struct CS_GET_FOE_GUILD_BATTLE_INFO {
    PlayerId playerId;
    PACKET(CS_GET_FOE_GUILD_BATTLE_INFO, 104007, playerId)
};
struct SC_GET_FOE_GUILD_BATTLE_INFO {
    PlayerId player_id;
    /// The attacks that he has beaten back.
    int defense_count = 0;
    /// The stars left on his tower.
    int star = 0;
    /// The attacks left on his ruin.
    int ruins_count = 0;
    int formation = 0;
    std::vector<ServerOtherHero> hero_mapping_list;
    PACKET(SC_GET_FOE_GUILD_BATTLE_INFO, 104008, player_id, defense_count, star, ruins_count, formation,
           hero_mapping_list)
};

/// Asks for the attacks on a member of either guild.
struct CS_GET_MY_GUILD_BATTLE_INFO {
    PlayerId playerId;
    PACKET(CS_GET_MY_GUILD_BATTLE_INFO, 104009, playerId)
};
struct SC_GET_MY_GUILD_BATTLE_INFO {
    PlayerId id;
    int formation = 0;
    std::vector<ServerOtherHero> hero_mapping_list;
    std::vector<GuildWarDefence> record_list;
    PACKET(SC_GET_MY_GUILD_BATTLE_INFO, 104010, id, formation, hero_mapping_list, record_list)
};

struct CS_CHALLENGE_FOE_GUILD {
    PlayerId playerId;
    /// From 1 to 3, or 0 for a ruin.
    int level = 0;
    PACKET(CS_CHALLENGE_FOE_GUILD, 104011, playerId, level)
};
/// The fight itself comes as any other battle.
struct SC_CHALLENGE_FOE_GUILD {
    int result = 0;
    PACKET(SC_CHALLENGE_FOE_GUILD, 104012, result)
};

struct CS_GET_GUILD_BATTLE_RANK {
    PACKET(CS_GET_GUILD_BATTLE_RANK, 104013)
};
struct SC_GET_GUILD_BATTLE_RANK {
    std::vector<GuildWarRank> list;
    PACKET(SC_GET_GUILD_BATTLE_RANK, 104014, list)
};

struct CS_GET_GUILD_BATTLE_LOG {
    GuildWarLogType type{};
    PACKET(CS_GET_GUILD_BATTLE_LOG, 104015, type)
};
struct SC_GET_GUILD_BATTLE_LOG {
    GuildWarLogType type{};
    std::vector<GuildWarLog> list;
    PACKET(SC_GET_GUILD_BATTLE_LOG, 104016, type, list)
};

struct CS_GET_GUILD_BATTLE_BOX {
    PACKET(CS_GET_GUILD_BATTLE_BOX, 104017)
};
struct SC_GET_GUILD_BATTLE_BOX {
    /// Until when they can be opened.
    std::int64_t time = 0;
    GuildWarBoxType type{};
    std::vector<GuildWarBox> box_list;
    PACKET(SC_GET_GUILD_BATTLE_BOX, 104018, time, type, box_list)
};
struct CS_OPEN_GUILD_BATTLE_BOX {
    int boxId = 0;
    PACKET(CS_OPEN_GUILD_BATTLE_BOX, 104019, boxId)
};
struct SC_OPEN_GUILD_BATTLE_BOX {
    int result = 0;
    PACKET(SC_OPEN_GUILD_BATTLE_BOX, 104020, result)
};

/// What is new for the player; see `GuildWarNews`.
struct SC_RED_LIST {
    std::vector<int> ids;
    PACKET(SC_RED_LIST, 104021, ids)
};

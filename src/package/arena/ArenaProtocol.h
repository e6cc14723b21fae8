#pragma once

#include "package/arena/model/ArenaDefine.h"
#include "package/hero/HeroRecords.h"
#include "package/props/ItemRecords.h"

/// An opponent whom the player may challenge.
struct ArenaPlayerInfoVo {
    PlayerId player_id;
    std::string player_name;
    int player_head = 0, player_level = 0;
    Amount player_fight = 0, player_score = 0;
    FIELDS(player_id, player_name, player_head, player_level, player_fight, player_score)
};

/// A past attack by the player, or on the player.
struct ArenaRecordVo {
    /// Also that of the stored battle.
    BattleId record_id;
    ArenaDefine::ChallengeResult result{};
    PlayerId player_id;
    std::string player_name;
    int player_head = 0;
    PlayerId opponent_player_id;
    std::string opponent_player_name;
    int opponent_player_head = 0;
    /// The change, without its sign.
    Amount score = 0;
    std::int64_t record_time = 0;
    bool is_read = false;
    FIELDS(record_id, result, player_id, player_name, player_head, opponent_player_id, opponent_player_name,
           opponent_player_head, score, record_time, is_read)
};

// The server tells the arena's state unasked: at entry, and whenever it changes.

struct SC_ARENA_INFO {
    int freeChallengeTimes = 0;
    /// So far in this period.
    int challengeTimes = 0;
    std::int64_t beginTime = 0, endTime = 0;
    std::vector<ArenaPlayerInfoVo> challengeList;
    PACKET(SC_ARENA_INFO, 32001, freeChallengeTimes, challengeTimes, beginTime, endTime, challengeList)
};
struct SC_ARENA_TIMES_UPDATE {
    int freeChallengeTimes = 0, challengeTimes = 0;
    PACKET(SC_ARENA_TIMES_UPDATE, 32002, freeChallengeTimes, challengeTimes)
};
struct SC_ARENA_CHALLENGE_LIST_UPDATE {
    std::vector<ArenaPlayerInfoVo> challengeList;
    PACKET(SC_ARENA_CHALLENGE_LIST_UPDATE, 32003, challengeList)
};

/// The new opponents come in an update of their own.
struct CS_ARENA_REFRESH {
    PACKET(CS_ARENA_REFRESH, 32004)
};
struct SC_ARENA_REFRESH {
    PACKET(SC_ARENA_REFRESH, 32005)
};

struct CS_ARENA_PLAYER_HERO_LIST {
    PlayerId playerId;
    PACKET(CS_ARENA_PLAYER_HERO_LIST, 32006, playerId)
};
struct SC_ARENA_PLAYER_HERO_LIST {
    std::vector<ServerOtherHero> heroes;
    /// The templates of those who are substitutes.
    std::vector<int> reinforceList;
    PACKET(SC_ARENA_PLAYER_HERO_LIST, 32007, heroes, reinforceList)
};

/// Likes for ranked players, shared with the championship.
struct CS_ARENA_LIKE {
    PlayerId playerId;
    PACKET(CS_ARENA_LIKE, 32008, playerId)
};
struct SC_ARENA_LIKE {
    PACKET(SC_ARENA_LIKE, 32009)
};
struct SC_ARENA_LIKE_INFO {
    int remainLikeTimes = 0;
    std::vector<PlayerId> playerIdList;
    PACKET(SC_ARENA_LIKE_INFO, 32010, remainLikeTimes, playerIdList)
};

struct SC_ARENA_CHALLENGE_RECORD {
    std::vector<ArenaRecordVo> records;
    PACKET(SC_ARENA_CHALLENGE_RECORD, 32011, records)
};
/// Marks the defences as read.
struct CS_ARENA_READ_CHALLENGE_RECORD {
    PACKET(CS_ARENA_READ_CHALLENGE_RECORD, 32012)
};

/// The awards for a number of challenges; a later list names only those that changed.
struct SC_ARENA_AWARD_STATE {
    std::vector<ServerAwardState> list;
    PACKET(SC_ARENA_AWARD_STATE, 32013, list)
};
struct CS_ARENA_GET_AWARD {
    int index = 0;
    PACKET(CS_ARENA_GET_AWARD, 32014, index)
};

/// Answered by the bag.
struct CS_ARENA_BUY_ITEM {
    int tid = 0;
    Amount count = 0;
    PACKET(CS_ARENA_BUY_ITEM, 32015, tid, count)
};

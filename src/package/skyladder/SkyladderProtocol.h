#pragma once

#include "package/common/GameTypes.h"
#include "package/fashion/FashionKeys.h"

/// An opponent whom the player may challenge.
struct LadderOpponent {
    PlayerId player_id;
    int rank = 0, server_id = 0;
    std::string player_name;
    Amount power = 0;
    int image = 0;
    SkinKey fashion_id;
    int fashion_lv = 0;
    FIELDS(player_id, rank, server_id, player_name, power, image, fashion_id, fashion_lv)
};

/// One of the three best.
struct LadderHallEntry {
    int rank = 0;
    PlayerId player_id;
    int server_id = 0;
    std::string player_name, guild_name;
    int image = 0;
    SkinKey fashion_id;
    int fashion_lv = 0;
    /// The likes that he has, and whether the player's is among them.
    Amount liked = 0;
    bool is_like = false;
    FIELDS(rank, player_id, server_id, player_name, guild_name, image, fashion_id, fashion_lv, liked, is_like)
};

/// A row of the rank list.
struct LadderRankRow {
    int rank = 0;
    PlayerId player_id;
    int server_id = 0;
    std::string player_name;
    Amount power = 0;
    /// Empty without a guild.
    std::string guild_name;
    int head = 1, head_bg = 1, level = 0;
    FIELDS(rank, player_id, server_id, player_name, power, guild_name, head, head_bg, level)
};

struct CS_CHALLENGE_INFO {
    PACKET(CS_CHALLENGE_INFO, 39001)
};
struct SC_CHALLENGE_INFO {
    int rank = 0;
    /// The challenges and the purchases left, and the diamonds that the next purchase costs.
    int count = 0, buyCount = 0;
    Amount buyCost = 0;
    std::vector<LadderOpponent> heroList;
    PACKET(SC_CHALLENGE_INFO, 39002, rank, count, buyCount, buyCost, heroList)
};

struct CS_RANK_LIST {
    PACKET(CS_RANK_LIST, 39003)
};
struct SC_RANK_LIST {
    int rank = 0, rankMax = 0;
    std::vector<LadderRankRow> rankList;
    PACKET(SC_RANK_LIST, 39004, rank, rankMax, rankList)
};

struct CS_HERO_LIST {
    PACKET(CS_HERO_LIST, 39005)
};
struct SC_HERO_LIST {
    std::vector<LadderHallEntry> heroList;
    PACKET(SC_HERO_LIST, 39006, heroList)
};

/// Starts the fight.
struct CS_CHALLENGE {
    PlayerId playerId;
    int rank = 0;
    PACKET(CS_CHALLENGE, 39007, playerId, rank)
};
/// Lets the server choose the opponent.
struct CS_ONE_KEY {
    PACKET(CS_ONE_KEY, 39008)
};

struct CS_BUY {
    PACKET(CS_BUY, 39009)
};
/// Changed values, by `SkyladderDefine::LadderAttr`.
struct SC_UPDATE_INFO {
    std::vector<TypeValue> attrs;
    PACKET(SC_UPDATE_INFO, 39010, attrs)
};

struct CS_REFRESH {
    PACKET(CS_REFRESH, 39011)
};
struct SC_REFRESH_INFO {
    std::vector<LadderOpponent> heroList;
    PACKET(SC_REFRESH_INFO, 39012, heroList)
};

/// For a place of the hall, from 1.
struct CS_FAVOURS {
    int place = 0;
    PACKET(CS_FAVOURS, 39013, place)
};

/// Answered by a video list.
struct CS_REPORT_LIST {
    int list = 0;
    PACKET(CS_REPORT_LIST, 39014, list)
};

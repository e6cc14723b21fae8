#pragma once

#include "package/common/GameTypes.h"

// The red bags that the system hands out. Players share each of them.

enum class RedBagState { NotOpen = 1, Got, Empty };

struct ActivityRedBagVo {
    /// By which the chat and every request name the bag.
    int id = 0;
    /// Its row in the table.
    int tid = 0;
    RedBagState state{};
    /// The first goes into the description.
    std::vector<std::string> params;
    FIELDS(id, tid, state, params)
};
struct CS_GET_ACTIVITY_RED_BAG_INFO {
    PACKET(CS_GET_ACTIVITY_RED_BAG_INFO, 86001)
};
struct SC_GET_ACTIVITY_RED_BAG_INFO {
    std::vector<ActivityRedBagVo> list;
    PACKET(SC_GET_ACTIVITY_RED_BAG_INFO, 86002, list)
};
struct SC_GET_ACTIVITY_RED_BAG_STATE {
    /// Whether the player has one to open.
    bool hasRedBag = false;
    PACKET(SC_GET_ACTIVITY_RED_BAG_STATE, 86003, hasRedBag)
};
/// Takes a share, or asks who has taken one.
struct CS_OPEN_ACTIVITY_RED_BAG {
    int redBagId = 0;
    PACKET(CS_OPEN_ACTIVITY_RED_BAG, 86004, redBagId)
};
struct RedBagShare {
    std::string name;
    int head = 0;
    Amount get_value = 0;
    std::int64_t open_time = 0;
    FIELDS(name, head, get_value, open_time)
};
struct SC_OPEN_ACTIVITY_RED_BAG {
    int redBagId = 0;
    /// The player's; 0 for none.
    Amount share = 0;
    std::int64_t openTime = 0, endTime = 0;
    std::vector<RedBagShare> shares;
    PACKET(SC_OPEN_ACTIVITY_RED_BAG, 86005, redBagId, share, openTime, endTime, shares)
};

// The red packets of the carnival: the player draws a kind and opens it, and later a number wins among all players.

struct SC_CARNIVAL_RED_PACKET {
    int activityId = 0;
    /// The drawn kind, from 1; 0 before the draw.
    int award_type = 0;
    int type_count = 0;
    /// 1 while the drawn packet is unopened.
    int packet_stage = 0;
    ItemTid award_item_tid;
    Amount award_num = 0;
    /// The number that has won, or 0, and whose it is.
    int system_luck_id = 0;
    std::string system_luck_name;
    /// The player's own; 0 for none.
    int self_luck_num = 0;
    ItemTid lucky_item_tid;
    Amount lucky_num = 0;
    PACKET(SC_CARNIVAL_RED_PACKET, 86006, activityId, award_type, type_count, packet_stage, award_item_tid, award_num,
           system_luck_id, system_luck_name, self_luck_num, lucky_item_tid, lucky_num)
};
struct CS_GET_RED_PACKET_TYPE {
    int activityId = 0;
    PACKET(CS_GET_RED_PACKET_TYPE, 86007, activityId)
};
struct CS_OPEN_RED_PACKET {
    int activityId = 0;
    PACKET(CS_OPEN_RED_PACKET, 86008, activityId)
};
enum class CarnivalRecordKind { RedPackets = 1, LuckyNumbers = 2 };

struct CS_CARNIVAL_RED_RECORD {
    int activityId = 0;
    CarnivalRecordKind kind{};
    PACKET(CS_CARNIVAL_RED_RECORD, 86009, activityId, kind)
};
struct CarnivalRecord {
    std::string name;
    /// A text for a red packet, a server time for a lucky number.
    std::int64_t info = 0;
    ItemTid tid;
    Amount num = 0;
    FIELDS(name, info, tid, num)
};
struct SC_CARNIVAL_RED_RECORD {
    int activityId = 0;
    CarnivalRecordKind kind{};
    Columns<CarnivalRecord> records;
    PACKET(SC_CARNIVAL_RED_RECORD, 86010, activityId, kind, records)
};

// The wish wall. The server draws the wishes; players post them and like those of others.

struct WishVo {
    PlayerId playerId;
    std::string name;
    TextId langId;
    Amount praiseNum = 0;
    FIELDS(playerId, name, langId, praiseNum)

    /// Whether no player has made it.
    bool isSystem() const { return !playerId; }
};
struct SC_YUNYING_WISH_WELL {
    int activityId = 0;
    /// The player's own; 0 before he has posted one.
    int wishId = 0;
    Columns<WishVo> wishList;
    PACKET(SC_YUNYING_WISH_WELL, 86011, activityId, wishId, wishList)
};
/// Asks for other wishes on the wall.
struct CS_CHANGE_ALL_WISH {
    int activityId = 0;
    PACKET(CS_CHANGE_ALL_WISH, 86012, activityId)
};
/// Draws a wish for the player.
struct CS_REFRESH_WISH {
    int activityId = 0;
    PACKET(CS_REFRESH_WISH, 86013, activityId)
};
struct SC_REFRESH_WISH {
    int activityId = 0, wishId = 0;
    TextId langId;
    PACKET(SC_REFRESH_WISH, 86014, activityId, wishId, langId)
};
/// Posts the wish that was drawn.
struct CS_WISH_WELL {
    int activityId = 0, wishId = 0;
    PACKET(CS_WISH_WELL, 86015, activityId, wishId)
};
struct CS_WISH_WELL_PRAISE {
    int activityId = 0;
    PlayerId playerId;
    PACKET(CS_WISH_WELL_PRAISE, 86016, activityId, playerId)
};
struct CS_PLAYER_WISH_INFO {
    PlayerId playerId;
    PACKET(CS_PLAYER_WISH_INFO, 86017, playerId)
};
/// Somebody who likes a wish.
struct WishLike {
    PlayerId playerId;
    std::string name;
    int headId = 0, frameId = 0;
    Amount praiseNum = 0;
    FIELDS(playerId, name, headId, frameId, praiseNum)
};
struct SC_PLAYER_WISH_INFO {
    int activityId = 0;
    PlayerId playerId;
    std::string playerName;
    int headId = 0, frameId = 0;
    TextId langId;
    Columns<WishLike> likeList;
    PACKET(SC_PLAYER_WISH_INFO, 86018, activityId, playerId, playerName, headId, frameId, langId, likeList)

    Amount countLikes() const {
        Amount likes = 0;
        for (const WishLike& like : likeList) likes += like.praiseNum;
        return likes;
    }
};

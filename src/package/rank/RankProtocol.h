#pragma once

#include "base/Json.h"
#include "package/common/GameTypes.h"
#include "package/props/PropsDefine.h"
#include "package/rank/model/RankDefine.h"

struct RankNumber {
    RankAttrKey type{};
    Amount value = 0;
    FIELDS(type, value)
};
struct RankText {
    RankAttrKey type{};
    std::string value;
    FIELDS(type, value)
};
/// An id of a player or a guild, or a number too large for the first list.
struct RankLargeNumber {
    RankAttrKey type{};
    Id<"rank value"> value;
    FIELDS(type, value)
};

/// A row of a leaderboard. What it does not carry stays as it was.
struct ServerRankRow {
    std::vector<RankNumber> attr_list;
    std::vector<RankText> string_attr_list;
    std::vector<RankLargeNumber> int64_attr_list;
    FIELDS(attr_list, string_attr_list, int64_attr_list)
};
struct ServerRankFirst {
    RankType rank_type{};
    ServerRankRow rank_info;
    FIELDS(rank_type, rank_info)
};

/// A goal set on a board, and the first player who reached it.
struct RankTaskAwardVo {
    int taskId = 0;
    ITEM_AWARD_STATE state{};
    PlayerId playerId;
    std::string playerName;
    int playerHead = 0, playerHeadBg = 0, playerLv = 0;
    FIELDS(taskId, state, playerId, playerName, playerHead, playerHeadBg, playerLv)
};
/// One of the first players who reached such a goal.
struct RankAchiever {
    int rank = 0;
    PlayerId playerId;
    std::string playerName;
    int playerHead = 0, playerHeadBg = 0, playerLv = 0;
    std::int64_t finishTime = 0;
    FIELDS(rank, playerId, playerName, playerHead, playerHeadBg, playerLv, finishTime)
};

struct CS_RANK_INFO {
    RankType rankType{};
    RankSubtype subtype{};
    PACKET(CS_RANK_INFO, 30001, rankType, subtype)
};
struct SC_RANK_INFO {
    RankType rankType{};
    /// Of the request that it answers.
    RankSubtype subtype{};
    std::vector<ServerRankRow> list;
    PACKET(SC_RANK_INFO, 30002, rankType, subtype, list)
};
struct CS_RANK_MY_INFO {
    RankType rankType{};
    PACKET(CS_RANK_MY_INFO, 30003, rankType)
};
struct SC_RANK_MY_INFO {
    RankType rankType{};
    ServerRankRow info;
    PACKET(SC_RANK_MY_INFO, 30004, rankType, info)
};
struct CS_RANK_FIRST_INFO {
    std::vector<RankType> rankTypes;
    PACKET(CS_RANK_FIRST_INFO, 30005, rankTypes)
};
struct SC_RANK_FIRST_INFO {
    std::vector<ServerRankFirst> list;
    PACKET(SC_RANK_FIRST_INFO, 30006, list)
};
/// Rows that have changed in place.
struct SC_RANK_INFO_UPDATE {
    RankType rankType{};
    std::vector<ServerRankRow> list;
    PACKET(SC_RANK_INFO_UPDATE, 30007, rankType, list)
};

/// Comes unasked.
struct SC_RANK_TASK_AWARD_INFO {
    Columns<RankTaskAwardVo> tasks;
    PACKET(SC_RANK_TASK_AWARD_INFO, 30008, tasks)
};
/// Asks for the first players who reached the goal.
struct CS_RANK_TASK_AWARD {
    int taskId = 0;
    PACKET(CS_RANK_TASK_AWARD, 30009, taskId)
};
struct SC_RANK_TASK_AWARD {
    Json unread;
    Columns<RankAchiever> rankList;
    PACKET(SC_RANK_TASK_AWARD, 30010, unread, rankList)
};
struct CS_RANK_TASK_AWARD_GET {
    int taskId = 0;
    PACKET(CS_RANK_TASK_AWARD_GET, 30011, taskId)
};

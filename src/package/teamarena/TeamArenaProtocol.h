/*
 * Defines the messages between client and server for the team league, with ids 57001 to 57038. CS_
 * structs are requests and SC_ structs are answers or pushes; PACKET ties each struct to its id
 * and lists the fields it carries. Lists of teams share one answer, told apart by its type, while
 * most actions on a team have an answer holding little more than a result. The model keeps what
 * arrives here as the league's state.
 */
#pragma once

#include "base/Json.h"
#include "package/props/PropsDefine.h"
#include "package/teamarena/model/vo/TeamArenaVo.h"

struct SC_PUSH_ZHLS_STAGE {
    // Sent as a value of Stage, so the order of that enum is part of the protocol.
    TeamArenaDefine::Stage stage{};
    /// When the stage ends.
    std::int64_t timestamp = 0;
    PACKET(SC_PUSH_ZHLS_STAGE, 57001, stage, timestamp)
};

struct CS_GET_TEAM_ARENA_INFO {
    TeamArenaDefine::TeamArena_Info_Type type{};
    PACKET(CS_GET_TEAM_ARENA_INFO, 57002, type)
};
/// Pages count from 1.
struct CS_TEAM_ARENA_PAGE_INFO {
    TeamArenaDefine::TeamArena_Info_Type type{};
    // The default of 0 is no valid page, so the sender has to set it.
    int page = 0;
    PACKET(CS_TEAM_ARENA_PAGE_INFO, 57003, type, page)
};
/// Also comes unasked: the player's own team, invitations and applications.
struct SC_GET_TEAM_ARENA_INFO {
    // Values of sub_type: whether the list starts afresh or continues one that is already shown.
    static constexpr int kFirstPage = 0, kFurtherPage = 1;

    // Says which request or push the list belongs to; a receiver has to check it before using
    // team_list.
    TeamArenaDefine::TeamArena_Info_Type type{};
    std::vector<TeamArenaVo> team_list;
    int sub_type = kFirstPage;
    /// Of all pages.
    int totle_num = 0;
    PACKET(SC_GET_TEAM_ARENA_INFO, 57004, type, team_list, sub_type, totle_num)
};
// Carries single attributes of the player's own team. They are merged by key into the team held by
// the model, so an attribute left out keeps its value; without a team the model ignores them.
struct SC_TEAM_ARENA_UPDATE_ATTR_VALUE {
    Columns<TeamArenaAttr> attrs;
    PACKET(SC_TEAM_ARENA_UPDATE_ATTR_VALUE, 57005, attrs)
};

// Founding and leading a team. What is done comes as the changed team, unless an answer says otherwise. The limits are
// places in the lists of `TeamArenaRules`, from 1 on. A `result` of 1 is a success.

struct CS_TEAM_ARENA_CREATE_TEAM {
    std::string team_name;
    // Places, not amounts: a limit_level of 3 means the third entry of the level list, which is
    // element 2 in C++.
    int limit_fight = 1, limit_level = 1;
    bool verify = false;
    PACKET(CS_TEAM_ARENA_CREATE_TEAM, 57006, team_name, limit_fight, limit_level, verify)
};
struct SC_TEAM_ARENA_CREATE_TEAM {
    int result = 0;
    PACKET(SC_TEAM_ARENA_CREATE_TEAM, 57007, result)
};
struct CS_TEAM_ARENA_MODIFY_TEAM_NAME {
    std::string team_name;
    PACKET(CS_TEAM_ARENA_MODIFY_TEAM_NAME, 57008, team_name)
};
struct SC_TEAM_ARENA_MODIFY_TEAM_NAME {
    int result = 0;
    // Listed in the packet after the result, and left as raw Json because its content is not used.
    Json unread;
    PACKET(SC_TEAM_ARENA_MODIFY_TEAM_NAME, 57009, result, unread)
};
struct CS_TEAM_ARENA_MODIFY_TEAM_CONDITION {
    // Both limits and verify travel together, so a change to one of them has to send the other two
    // as they are.
    int limit_fight = 1, limit_level = 1;
    bool verify = false;
    PACKET(CS_TEAM_ARENA_MODIFY_TEAM_CONDITION, 57010, limit_fight, limit_level, verify)
};
struct SC_TEAM_ARENA_MODIFY_TEAM_CONDITION {
    int result = 0;
    Json unread1, unread2, unread3;
    PACKET(SC_TEAM_ARENA_MODIFY_TEAM_CONDITION, 57011, result, unread1, unread2, unread3)
};
struct CS_TEAM_ARENA_TRANSFER_LEADER {
    PlayerId player_id;
    PACKET(CS_TEAM_ARENA_TRANSFER_LEADER, 57012, player_id)
};
struct SC_TEAM_ARENA_TRANSFER_LEADER {
    int result = 0;
    PACKET(SC_TEAM_ARENA_TRANSFER_LEADER, 57013, result)
};
struct CS_TEAM_ARENA_KICK_OFF_TEAM {
    PlayerId player_id;
    PACKET(CS_TEAM_ARENA_KICK_OFF_TEAM, 57014, player_id)
};
struct SC_TEAM_ARENA_KICK_OFF_TEAM {
    int result = 0;
    PACKET(SC_TEAM_ARENA_KICK_OFF_TEAM, 57015, result)
};
// Needs no team id, since a player has one team at most.
struct CS_TEAM_ARENA_LEAVE_TEAM {
    PACKET(CS_TEAM_ARENA_LEAVE_TEAM, 57016)
};
struct SC_TEAM_ARENA_LEAVE_TEAM {
    int result = 0;
    PACKET(SC_TEAM_ARENA_LEAVE_TEAM, 57017, result)
};
/// Signs the team up, or withdraws it again.
struct CS_TEAM_ARENA_SIGN_BATTLE {
    // Holds no direction, so sending it a second time undoes the first.
    PACKET(CS_TEAM_ARENA_SIGN_BATTLE, 57018)
};
struct SC_TEAM_ARENA_SIGN_BATTLE {
    int result = 0;
    PACKET(SC_TEAM_ARENA_SIGN_BATTLE, 57019, result)
};

// How a team and a player find each other.

struct CS_TEAM_ARENA_SEARCH_TEAM {
    std::string team_name;
    PACKET(CS_TEAM_ARENA_SEARCH_TEAM, 57020, team_name)
};
struct CS_TEAM_ARENA_APPLY_TEAM {
    // The team is named by its id here, while the search above goes by name.
    ArenaTeamId team_id;
    PACKET(CS_TEAM_ARENA_APPLY_TEAM, 57021, team_id)
};
struct CS_TEAM_ARENA_AGREE_TEAM {
    // One packet serves both answers to an applicant: true takes him in, false turns him down.
    bool agree = false;
    PlayerId player_id;
    PACKET(CS_TEAM_ARENA_AGREE_TEAM, 57022, agree, player_id)
};
// Repeats the choice and the player, so that the answer can be matched to one entry of the list of
// applicants, which is searched by player id.
struct SC_TEAM_ARENA_AGREE_TEAM {
    int result = 0;
    bool agree = false;
    PlayerId player_id;
    PACKET(SC_TEAM_ARENA_AGREE_TEAM, 57023, result, agree, player_id)
};
struct CS_TEAM_ARENA_SEARCH_PLAYER {
    std::string player_name;
    PACKET(CS_TEAM_ARENA_SEARCH_PLAYER, 57024, player_name)
};
struct CS_TEAM_ARENA_INVITE_PLAYER {
    PlayerId player_id;
    PACKET(CS_TEAM_ARENA_INVITE_PLAYER, 57025, player_id)
};
struct SC_TEAM_ARENA_INVITE_PLAYER {
    int result = 0;
    PACKET(SC_TEAM_ARENA_INVITE_PLAYER, 57026, result)
};
struct CS_TEAM_ARENA_INVITE_WORLD {
    PACKET(CS_TEAM_ARENA_INVITE_WORLD, 57027)
};
struct SC_TEAM_ARENA_INVITE_WORLD {
    int result = 0;
    PACKET(SC_TEAM_ARENA_INVITE_WORLD, 57028, result)
};
struct CS_TEAM_ARENA_INVITE_GUILD {
    PACKET(CS_TEAM_ARENA_INVITE_GUILD, 57029)
};
struct SC_TEAM_ARENA_INVITE_GUILD {
    int result = 0;
    PACKET(SC_TEAM_ARENA_INVITE_GUILD, 57030, result)
};
struct CS_TEAM_ARENA_INVITE_DISPOSE {
    bool agree = false;
    ArenaTeamId team_id;
    PACKET(CS_TEAM_ARENA_INVITE_DISPOSE, 57031, agree, team_id)
};
// Repeats the choice and the team, as the answer about an applicant does, because invitations are
// looked up by team id.
struct SC_TEAM_ARENA_INVITE_DISPOSE {
    int result = 0;
    bool agree = false;
    ArenaTeamId team_id;
    PACKET(SC_TEAM_ARENA_INVITE_DISPOSE, 57032, result, agree, team_id)
};
struct CS_TEAM_ARENA_CLEAR_INVITE {
    PACKET(CS_TEAM_ARENA_CLEAR_INVITE, 57033)
};
/// The player belongs to a team from now on.
struct SC_TEAM_ARENA_JOIN_TEAM {
    PACKET(SC_TEAM_ARENA_JOIN_TEAM, 57034)
};

// Battles.

/// Who fights first, second and third; nobody for an empty place.
struct CS_TEAM_ARENA_FORMATION_POS {
    PlayerId pos1_player_id, pos2_player_id, pos3_player_id;
    // A single id, so a team can hide one line-up at most.
    PlayerId hide_player_id;
    PACKET(CS_TEAM_ARENA_FORMATION_POS, 57035, pos1_player_id, pos2_player_id, pos3_player_id, hide_player_id)
};
/// The match comes as a `SC_GET_PVP_VIDEO`.
struct CS_TEAM_ARENA_REQ_BATTLE {
    ArenaTeamId team_id;
    PACKET(CS_TEAM_ARENA_REQ_BATTLE, 57036, team_id)
};
struct CS_GET_ZHLS_AWARD {
    // Names the award by its number of challenges, not by the key of its row.
    int challenge_num = 0;
    PACKET(CS_GET_ZHLS_AWARD, 57037, challenge_num)
};
// The states carry no ids: the model pairs them with the award table by position, so both sides
// must keep the rows in the same order.
struct SC_GET_ZHLS_AWARD_STATE {
    Json unread;
    /// Of each row of the awards.
    std::vector<ITEM_AWARD_STATE> state_list;
    PACKET(SC_GET_ZHLS_AWARD_STATE, 57038, unread, state_list)
};

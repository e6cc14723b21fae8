/*
 * Defines the packets for finding, founding and joining a guild, for its members and applicants,
 * its settings, mail and log. Members, applicants and the log each come first as a whole list and
 * afterwards as changes, which GuildModel applies to what it holds. Requests that can fail have an
 * answer with a result. Every struct names its fields again in PACKET, so a new field needs both
 * entries.
 */
#pragma once

#include "package/guild/model/vo/GuildLogVo.h"
#include "package/guild/model/vo/GuildMemberVo.h"
#include "package/guild/model/vo/GuildVo.h"

// Finding a guild, and founding one.

/// An empty name asks for the default list.
struct CS_GUILD_LIST {
    std::string name;
    PACKET(CS_GUILD_LIST, 20001, name)
};
struct SC_GUILD_LIST {
    std::vector<GuildVo> list;
    PACKET(SC_GUILD_LIST, 20002, list)
};

struct CS_GUILD_CREATE {
    std::string name, declaration;
    // Starts as Free, the enumerator with the value 0, so a request that leaves this unset founds
    // a guild with free recruiting.
    GUILD_RECRUIT openRecruit{};
    // The limits run from GUILD_MIN_LVL_LIMIT to GUILD_MAX_LVL_LIMIT, 1 to 60, where 1 means no
    // limit; 0 is just the unfilled state.
    int lvlLimit = 0;
    PACKET(CS_GUILD_CREATE, 20003, name, declaration, openRecruit, lvlLimit)
};
struct SC_GUILD_CREATE {
    /// 1 is success.
    int result = 0;
    PACKET(SC_GUILD_CREATE, 20004, result)
};

enum class GuildApplyAction { Apply = 1, Withdraw };

struct CS_GUILD_APPLY {
    GuildApplyAction action{};
    GuildId guildId;
    PACKET(CS_GUILD_APPLY, 20005, action, guildId)
};

enum class GuildApplyResult { Done = 1, Joined, OutOfDate };

struct SC_GUILD_APPLY {
    GuildApplyResult result{};
    // Tells which application the answer belongs to, since a player may have the list of several
    // guilds before him.
    GuildId guildId;
    PACKET(SC_GUILD_APPLY, 20006, result, guildId)
};

// Members and applicants.

struct SC_GUILD_MEMBER_LIST {
    std::vector<GuildMemberVo> list;
    PACKET(SC_GUILD_MEMBER_LIST, 20008, list)
};
struct SC_UPDATE_MEMBER_LIST {
    // GuildModel handles deleteList first, then addList, then updateList. A player who is in both
    // of the first two therefore ends up with a fresh record.
    std::vector<GuildMemberVo> addList, updateList;
    std::vector<PlayerId> deleteList;
    PACKET(SC_UPDATE_MEMBER_LIST, 20009, addList, updateList, deleteList)
};

struct SC_GUILD_APPLY_LIST {
    // Applicants use the same record type as members, but GuildModel keeps them apart from the
    // members.
    std::vector<GuildMemberVo> list;
    PACKET(SC_GUILD_APPLY_LIST, 20011, list)
};

enum class GuildApplyChange { Add = 1, Remove };

struct SC_UPDATE_GUILD_APPLY_LIST {
    // One change holds for the whole list. Add also replaces the record of an applicant who is
    // already known.
    GuildApplyChange change{};
    // For Remove, GuildModel reads nothing but the player_id of each record.
    std::vector<GuildMemberVo> list;
    PACKET(SC_UPDATE_GUILD_APPLY_LIST, 20012, change, list)
};

enum class GuildApplyDecision { Accept = 1, Refuse };

struct CS_GUILD_APPLY_DISPOSE {
    GuildApplyDecision decision{};
    PlayerId playerId;
    PACKET(CS_GUILD_APPLY_DISPOSE, 20013, decision, playerId)
};
struct SC_GUILD_APPLY_DISPOSE {
    int result = 0;
    PACKET(SC_GUILD_APPLY_DISPOSE, 20014, result)
};

struct CS_GUILD_QUIT {
    PACKET(CS_GUILD_QUIT, 20015)
};
struct SC_GUILD_QUIT {
    /// 1 is success.
    int result = 0;
    PACKET(SC_GUILD_QUIT, 20016, result)
};

/// Expels a member.
struct CS_MEMBER_DELETE {
    PlayerId playerId;
    PACKET(CS_MEMBER_DELETE, 20017, playerId)
};
struct SC_MEMBER_DELETE {
    int result = 0;
    PACKET(SC_MEMBER_DELETE, 20018, result)
};

struct CS_MEMBER_POSITION {
    PlayerId playerId;
    // Starts as None; among the real positions a lower number is a higher rank.
    GUILD_POSITION position{};
    PACKET(CS_MEMBER_POSITION, 20019, playerId, position)
};
struct SC_MEMBER_POSITION {
    int result = 0;
    PACKET(SC_MEMBER_POSITION, 20020, result)
};

struct CS_MASTER_MAKE_OVER {
    PlayerId playerId;
    PACKET(CS_MASTER_MAKE_OVER, 20021, playerId)
};
struct SC_MASTER_MAKE_OVER {
    int result = 0;
    PACKET(SC_MASTER_MAKE_OVER, 20022, result)
};

/// Takes the place of a master who has long been away.
struct CS_MASTER_REPLACE {
    PACKET(CS_MASTER_REPLACE, 20023)
};
struct SC_MASTER_REPLACE {
    /// 1 is success.
    int result = 0;
    PACKET(SC_MASTER_REPLACE, 20024, result)
};

/// Tells the world that the guild takes members.
struct CS_NOTICE_INVITATION {
    PACKET(CS_NOTICE_INVITATION, 20025)
};

// What the guild shows of itself.

struct CS_GUILD_SETTING {
    PACKET(CS_GUILD_SETTING, 20026)
};
struct SC_GUILD_SETTING {
    GUILD_RECRUIT openRecruit{};
    int lvlLimit = 0;
    PACKET(SC_GUILD_SETTING, 20027, openRecruit, lvlLimit)
};
struct CS_SETTING_GUILD_RECRUIT {
    GUILD_RECRUIT openRecruit{};
    int lvlLimit = 0;
    PACKET(CS_SETTING_GUILD_RECRUIT, 20028, openRecruit, lvlLimit)
};
struct CS_SETTING_GUILD_DECLARATION {
    std::string declaration;
    PACKET(CS_SETTING_GUILD_DECLARATION, 20029, declaration)
};
struct CS_SETTING_GUILD_NAME {
    std::string name;
    PACKET(CS_SETTING_GUILD_NAME, 20030, name)
};

/// To these members; to all when there are none.
struct CS_GUILD_MAIL {
    std::vector<PlayerId> playerIds;
    std::string text;
    PACKET(CS_GUILD_MAIL, 20031, playerIds, text)
};

// The log.

struct SC_GUILD_DYNAMIC {
    std::vector<GuildLogVo> list;
    PACKET(SC_GUILD_DYNAMIC, 20033, list)
};
struct SC_UPDATE_GUILD_DYNAMIC {
    // A single new entry, which GuildModel appends to its log and marks with a red dot; the full
    // list above replaces the log and clears the dot.
    GuildLogVo entry;
    PACKET(SC_UPDATE_GUILD_DYNAMIC, 20034, entry)
};
/// Reminds those who have not done that yet.
struct CS_GUILD_REMIND {
    // Takes the same types as GuildModel::getGuildLogCheckMemberList, which finds nobody for
    // COMMON.
    GUILD_LOG_TYPE type{};
    PACKET(CS_GUILD_REMIND, 20035, type)
};

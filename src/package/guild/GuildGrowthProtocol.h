/*
 * Defines the packets for contributions, skills, the activity level, bosses and red packets. The
 * SC_ structs bring state, which GuildModel takes in through its update and init methods; the CS_
 * structs carry the player's requests. Each packet hands PACKET its number and its fields, and the
 * records nested in packets list theirs with FIELDS, so a new member has to be added in both
 * places.
 */
#pragma once

#include "package/guild/model/vo/GuildDupVo.h"
#include "package/guild/model/vo/GuildRedPacketVo.h"
#include "package/hero/model/HeroDefine.h"

// Contributions.

enum class GuildContributeState { Ready = 1, Done, Closed };

struct GuildContribution {
    /// 1 to 3.
    int id = 0;
    // Starts as 0, which is none of the named states, so an entry that was never filled in does
    // not count as Ready.
    GuildContributeState state{};
    FIELDS(id, state)
};

struct SC_GUILD_CONTRIBUTE_PANEL {
    // The ways to contribute and the award boxes share one entry type. A Ready entry in either
    // list lights the red dot of the contributions.
    std::vector<GuildContribution> contributions, boxes;
    /// What the guild has contributed today.
    Amount progress = 0;
    PACKET(SC_GUILD_CONTRIBUTE_PANEL, 20037, contributions, boxes, progress)
};
struct CS_GUILD_CONTRIBUTE {
    // Counts from 1, as in GuildModel::getContributeNeedMoeny, which takes 1 off to find the row.
    int kind = 0;
    PACKET(CS_GUILD_CONTRIBUTE, 20038, kind)
};
struct CS_GUILD_CONTRIBUTE_BOX {
    int box = 0;
    PACKET(CS_GUILD_CONTRIBUTE_BOX, 20039, box)
};

// Skills.

struct GuildSkillSteps {
    JOB type{};
    /// The count of its steps.
    int lvl = 0;
    FIELDS(type, lvl)
};

struct SC_GUILD_SKILL_PANEL {
    // May leave jobs out: GuildModel::updateGuildSkillData counts a missing job as 0 steps, and
    // the last entry wins when a job comes twice.
    std::vector<GuildSkillSteps> list;
    PACKET(SC_GUILD_SKILL_PANEL, 20041, list)
};
struct CS_UPGRADE_GUILD_SKILL {
    JOB type{};
    PACKET(CS_UPGRADE_GUILD_SKILL, 20042, type)
};
/// Asks what a reset would cost and give back.
struct CS_RESET_GUILD_SKILL_PANEL {
    JOB type{};
    PACKET(CS_RESET_GUILD_SKILL_PANEL, 20043, type)
};
struct SC_RESET_GUILD_SKILL_PANEL {
    /// The price.
    Amount diamond = 0;
    // What the reset gives back, as against the price above.
    Amount contribute = 0, coin = 0;
    PACKET(SC_RESET_GUILD_SKILL_PANEL, 20044, diamond, contribute, coin)
};
struct CS_RESET_GUILD_SKILL {
    JOB type{};
    PACKET(CS_RESET_GUILD_SKILL, 20045, type)
};

// The activity level.

struct GuildActiveTask {
    int id = 0, count = 0;
    /// 1 while it can be done.
    int state = 0;
    FIELDS(id, count, state)
};

struct SC_GUILD_ACTIVE_PANEL {
    // Counts from 0. `exp` is measured against the need of this level's row in the activity table.
    int level = 0;
    Amount exp = 0;
    std::vector<GuildActiveTask> tasks;
    Amount todayExp = 0, weekExp = 0;
    PACKET(SC_GUILD_ACTIVE_PANEL, 20046, level, exp, tasks, todayExp, weekExp)
};
// Names no level, so the server has to go by the level that it holds itself.
struct CS_GUILD_ACTIVE_UPGRADE {
    PACKET(CS_GUILD_ACTIVE_UPGRADE, 20047)
};

// Bosses.

struct CS_GUILD_DUP_PANEL {
    PACKET(CS_GUILD_DUP_PANEL, 20048)
};
struct SC_GUILD_DUP_PANEL {
    /// Until then nobody can call the guild together.
    Timestamp concentrateTime = 0;
    std::vector<GuildDupVo> list;
    PACKET(SC_GUILD_DUP_PANEL, 20049, concentrateTime, list)
};
struct CS_GUILD_DUP_BUY_TIME {
    PACKET(CS_GUILD_DUP_BUY_TIME, 20050)
};
struct CS_GUILD_DUP_ADD_ATTACK {
    PACKET(CS_GUILD_DUP_ADD_ATTACK, 20051)
};
/// Calls the guild together.
struct CS_GUILD_DUP_CONCENTRATE {
    PACKET(CS_GUILD_DUP_CONCENTRATE, 20052)
};

struct GuildDupRankEntry {
    PlayerId player_id;
    std::string player_name;
    int head = 0, lvl = 0;
    Amount hurt = 0;
    /// The praises that he has received.
    int praise = 0;
    FIELDS(player_id, player_name, head, lvl, hurt, praise)
};

struct CS_GUILD_DUP_RANK {
    int dupId = 0;
    PACKET(CS_GUILD_DUP_RANK, 20053, dupId)
};
struct SC_GUILD_DUP_RANK {
    std::vector<GuildDupRankEntry> harmRankList;
    /// Whom the player has praised.
    std::vector<PlayerId> praiseList;
    PACKET(SC_GUILD_DUP_RANK, 20054, harmRankList, praiseList)
};
struct CS_GUILD_DUP_PRAISE {
    PlayerId playerId;
    int dupId = 0;
    PACKET(CS_GUILD_DUP_PRAISE, 20055, playerId, dupId)
};

// Red packets.

struct RedPacketQuota {
    /// The kind of packet.
    int id = 0;
    /// How many the player may still give.
    int count = 0;
    FIELDS(id, count)
};

struct CS_RED_PACKAGE_PANEL {
    PACKET(CS_RED_PACKAGE_PANEL, 20056)
};
struct SC_RED_PACKAGE_PANEL {
    // A panel holds the complete lists, while SC_UPDATE_RED_PACKAGE holds just the changes to the
    // packets and leaves quotas and ranks out.
    std::vector<RedPacketQuota> sendList;
    std::vector<GuildRedPacketVo> packetList;
    std::vector<GuildRedPacketRankVo> rankList;
    PACKET(SC_RED_PACKAGE_PANEL, 20057, sendList, packetList, rankList)
};
struct SC_UPDATE_RED_PACKAGE {
    std::vector<GuildRedPacketVo> addList, updateList;
    std::vector<RedPacketId> deleteList;
    PACKET(SC_UPDATE_RED_PACKAGE, 20058, addList, updateList, deleteList)
};
/// Grabs a share.
struct CS_GET_RED_PACKAGE {
    RedPacketId id;
    PACKET(CS_GET_RED_PACKAGE, 20059, id)
};

struct RedPacketGrab {
    PlayerId player_id;
    std::string player_name;
    int player_head = 0;
    Amount num = 0;
    Timestamp time = 0;
    FIELDS(player_id, player_name, player_head, num, time)
};

struct CS_GUILD_RED_PACKAGE_GET_LIST {
    // The same kind of id that CS_GET_RED_PACKAGE sends; the answer doesn't repeat it, so the
    // asker has to remember which packet it asked about.
    RedPacketId id;
    PACKET(CS_GUILD_RED_PACKAGE_GET_LIST, 20060, id)
};
struct SC_GUILD_RED_PACKAGE_GET_LIST {
    std::vector<RedPacketGrab> getList;
    PACKET(SC_GUILD_RED_PACKAGE_GET_LIST, 20061, getList)
};

#pragma once

#include "core/base/EventDispatcher.h"
#include "package/common/GameTypes.h"

struct GuildVo;
struct SC_GUILD_DUP_RANK;
struct SC_GUILD_RED_PACKAGE_GET_LIST;
struct SC_GUILD_SETTING;
struct SC_RESET_GUILD_SKILL_PANEL;

struct RedPackageChange {
    /// The player has given one of the new packets.
    bool isSelf = false;
};

// Joining and leaving.
EVENT(UpdateGuildList, std::vector<GuildVo>)
EVENT(GuildListError)
/// An application has been made or withdrawn.
EVENT(GuildApplySuccess, GuildId)
EVENT(GuildJoinSuccess)
EVENT(GuildQuitSuccess)

/// Leads to the guild, and on to its bosses.
EVENT(GUILD_DUP_OPEN_VIEW)

// The model has changed.
EVENT(GuildMemberInit)
EVENT(UpdateGuildMember)
EVENT(UpdateGuildApply)
EVENT(GuildLogList)
EVENT(UpdateGuildContribute)
EVENT(UpdateGuildSkill)
EVENT(GuildSkillLoginCheck)
EVENT(UpdateGuildActive)
EVENT(UpdateGuildDupList)
EVENT(InitRedPackageListData)
EVENT(UpdateRedPackageData, RedPackageChange)

// Answers for the screen that asked.
EVENT(GuildSettingInfo, SC_GUILD_SETTING)
EVENT(UpdateResetGuildSkill, SC_RESET_GUILD_SKILL_PANEL)
EVENT(UpdateGuildDupRank, SC_GUILD_DUP_RANK)
EVENT(GuildRedPackageGetList, SC_GUILD_RED_PACKAGE_GET_LIST)

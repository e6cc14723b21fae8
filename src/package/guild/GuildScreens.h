#pragma once

#include "package/battle/BattleResult.h"
#include "package/guild/model/vo/GuildRedPacketVo.h"
#include "package/hero/model/HeroDefine.h"
#include "package/viewmaster/Tab.h"

// Without a guild.
SCREEN(GuildNotMainView, TabArgs<>)
SCREEN(GuildListView)
SCREEN(GuildCreateView)
SCREEN(GuildSearchView)

SCREEN(GuildView)
SCREEN(GuildMemberView)
SCREEN(GuildManagerView, Ref<GuildMemberVo>)
SCREEN(GuildApplyView)
SCREEN(GuildSettingView)
SCREEN(GuildChangeNameView)
SCREEN(GuilChangedSignView)
SCREEN(GuildMailView)
SCREEN(GuildLogView)
SCREEN(GuildLogCheckMemberView, GUILD_LOG_TYPE)

SCREEN(GuildContributeView)
SCREEN(GuildContributeAwardView, ItemCounts)
SCREEN(GuildSkillView)
SCREEN(GuildSkillResetView, JOB)
SCREEN(GuildActiveView)
SCREEN(GuildActiveAwardView)

enum class RedPacketTab { None, Send, Receive, Ranking };
/// Without a tab: the second while a packet can be grabbed, else the first.
SCREEN(GuildRedPacketView, RedPacketTab)
SCREEN(GuildRedPacketGetView, RedPacketId)

// The guild's bosses, each by its place.
SCREEN(GuildDupView)
SCREEN(GuildDupRankView, int)
SCREEN(GuildDupRankAwardView, int)
SCREEN(GuildDupBattleSuccView, BattleResult)

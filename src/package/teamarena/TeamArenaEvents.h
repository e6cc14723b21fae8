#pragma once

#include "core/base/EventDispatcher.h"

struct SC_GET_TEAM_ARENA_INFO;

EVENT(GoToTeamArenaShop)
EVENT(Update_TeamArena_Red)
EVENT(Update_TeamArena_Stage)
EVENT(Update_TeamArena_MyTeam)
EVENT(Update_TeamArena_Attr)
/// Any list of teams, after the model has taken what is its own.
EVENT(Update_TeamArena_List, SC_GET_TEAM_ARENA_INFO)
EVENT(Update_TeamArena_ReceiveInvite)
EVENT(Update_TeamArena_ApplyList)
EVENT(Update_TeamArena_AwardState)
EVENT(TeamArena_JoinTeam_Succ)
EVENT(TeamArena_LeaveTeam)
EVENT(TeamArena_SkipBattle_Change)

// With the answer's result, 1 for a success.
EVENT(TeamArena_Create_Result, int)
EVENT(TeamArena_ChangeName, int)
EVENT(TeamArena_ChangeCondition, int)

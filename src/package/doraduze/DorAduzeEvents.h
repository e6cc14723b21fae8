#pragma once

#include <map>

#include "core/base/EventDispatcher.h"
#include "package/doraduze/DorAduzeProtocol.h"

EVENT(Update_DorAduze_Stage)
EVENT(Update_DorAduze_Schedule)

struct DorAduzeInfoChange {
    /// Of which the details have come. The war itself may be further already.
    DorAduzeDefine::Stage stage{};
    /// By route; empty before the battle.
    std::map<int, DorAduzeTroopBattleInfoVo> battle_list;
};
EVENT(Update_DorAduze_Info, DorAduzeInfoChange)
/// The war's red dot may have changed.
EVENT(Update_DorAduze_Red)
EVENT(Update_DorAduze_RedList)

EVENT(Update_DorAduze_Camp, SC_GET_HZ_TEAM_INFO_BY_STAGE)
EVENT(Update_DorAduze_Camp_Page, SC_GET_HZ_TEAM_PAGE_INFO)
struct DorAduzeJoin {
    /// 0 after leaving.
    int join_team_id = 0;
};
EVENT(Update_DorAduze_Join_Team, DorAduzeJoin)

// The own server comes first in these two.
EVENT(Update_Battle_SituationInfo, SC_GET_HZ_BATTLE_INFO_BY_TROOP)
EVENT(Update_Battle_Situation_History, SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP)
EVENT(Update_Battle_Situation_Battle_Page, SC_GER_HZ_VS_LIST_BY_PAGE)
EVENT(Update_Battle_Situation_Surplus_Page, SC_GER_HZ_SURPLUS_PLAYER_LIST_BY_PAGE)
EVENT(Update_Battle_Situation_History_Page, SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP_BY_PAGE)

EVENT(Update_DorAduze_KillList, SC_GET_HZ_PLAYER_KILL_LIST)
EVENT(Update_DorAduze_KillList_Page, SC_GET_HZ_PLAYER_KILL_LIST_BY_PAGE)

EVENT(Update_DorAduze_GuessInfo, SC_GET_HZ_GUESS_INFO)
EVENT(Update_DorAduze_GuessStage)
EVENT(Update_DorAduze_GuessCoin, SC_GET_HZ_MY_GUESS_COIN)
EVENT(Update_DorAduze_GuessLog, SC_GET_MY_HZ_GUESS_LOG)

EVENT(Update_DorAduze_Trips_Info, SC_GET_HZ_HAPPY_ENCOUNTER_LOG)

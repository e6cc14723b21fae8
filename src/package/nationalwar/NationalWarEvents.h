#pragma once

#include "core/base/EventDispatcher.h"

EVENT(NationalWar_UpdateInfo)
/// The cities that have changed.
EVENT(NationalWar_UpdateCityList, std::vector<int>)
EVENT(NationalWar_UpdateServerList)
/// The city whose event has begun or ended.
EVENT(NationalWar_UpdateEventCity, int)
EVENT(NationalWar_UpdateAttackCount)
EVENT(NationalWar_UpdateMyPos)
EVENT(NationalWar_UpdateReward)
EVENT(NationalWar_FlagTask_Update)
EVENT(NationalWar_Red)
/// A note has come, or the last one has gone.
EVENT(NatioinalWar_Note)
EVENT(NationalWar_Lucky_Init)
EVENT(NationalWar_Lucky_Record)

// From screen to screen.

/// The map should show that city.
EVENT(NationalWar_GoToCity, int)
/// The guide goes on with the step that the model has.
EVENT(NationalWar_GuideNext)

// Answers of the server, passed on as they are.

struct SC_NATIONAL_CITY_INFO;
EVENT(NationalWar_CityInfo, SC_NATIONAL_CITY_INFO)
struct SC_NATIONAL_LOGS;
EVENT(NationalWar_Log, SC_NATIONAL_LOGS)
struct SC_NATIONAL_RANK_LIST;
EVENT(NationalWar_RankList, SC_NATIONAL_RANK_LIST)
struct SC_NATIONAL_DIAL_DRAW;
EVENT(NationalWar_Lucky_Reward, SC_NATIONAL_DIAL_DRAW)
enum class NationalDraw;
EVENT(NationalWar_Lucky_One_More, NationalDraw)

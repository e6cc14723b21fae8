#pragma once

#include "core/base/EventDispatcher.h"

enum class PrayKind;
struct HeavenPrayRecordVo;

// These three fire on every answer, with its result.
EVENT(Stone_Wear_Succ, int)
EVENT(Stone_Unload_Succ, int)
EVENT(Stone_UpLv_Succ, int)

EVENT(Hero_Stone_Red_Update)
EVENT(Hero_Stone_Free_Time)
// Both carry the server-wide wins: of the brief record, and of the full one.
EVENT(Self_Magic_Pray_Record, std::vector<HeavenPrayRecordVo>)
EVENT(Server_Magic_Pray_Record, std::vector<HeavenPrayRecordVo>)
EVENT(HERO_GEMSTONE_UPDATE)
EVENT(HERO_GEMSTONE_FREETIMES_UPDATE)
EVENT(HERO_GEMSTONE_RECORD_UPDATE)
EVENT(HERO_GEMSTONE_LOTTERY_RESULT, PrayKind)

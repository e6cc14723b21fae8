#pragma once

#include "core/base/EventDispatcher.h"
#include "package/dup/tower/DupTowerProtocol.h"

/// The red dot of the city's tower may have changed.
EVENT(UPDATAE_TOWER_REDDOC)

/// The tries or the current floor of the trial tower.
EVENT(TRIAL_TOWER_INFO)
/// Its extra awards or its course.
EVENT(UPDATE_TOWER_AWARD_INFO)
/// The records of one of its floors.
EVENT(TOWER_FLOOR_PASS_INOF, SC_TOWER_PASS_INFO)

// The same of the high tower, and what only that has.
EVENT(HIGHT_TOWER_INFO)
EVENT(Update_Hight_Tower_StarAward)
EVENT(HIGHT_TOWER_FLOOR_PASS_INFO, SC_HIGH_TOWER_PASS_INFO)
EVENT(Update_Hight_Tower_PassList)
EVENT(Update_Hight_Tower_Master_Info)
EVENT(Update_Hight_Tower_Shop)

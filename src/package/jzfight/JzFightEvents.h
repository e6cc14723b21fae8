#pragma once

#include "core/base/EventDispatcher.h"

struct SC_JOURNEY_BOSS_CITY_INFO;
struct SC_JOURNEY_CHOOSE_BUFF;
struct SC_JOURNEY_FLOOR_INFO;
struct SC_JOURNEY_PASS_STAR_PREVIEW;
struct SC_JOURNEY_VIEW_REPORT;

/// The win screen of a journey fight has closed.
EVENT(JZFight_CLOSE_SUCCESS)
EVENT(JZFight_UpdateRed)
EVENT(JZFight_Cross_Month)
EVENT(JZFightJourneyCourse)
/// The map turns to that floor.
EVENT(UpdateJumpToFloor, int)

// The answers of the server, which no model keeps.
EVENT(UpdateFloorInfo, SC_JOURNEY_FLOOR_INFO)
EVENT(UpdateBossFloorInfo, SC_JOURNEY_BOSS_CITY_INFO)
EVENT(UpdateSelectBuffInfo, SC_JOURNEY_CHOOSE_BUFF)
EVENT(UpdateVideoInfo, SC_JOURNEY_VIEW_REPORT)
EVENT(UpdatePassStarInfo, SC_JOURNEY_PASS_STAR_PREVIEW)

/*
 * Names the signals that announce changed arena state; the ranking and the past matches travel
 * with their events as payloads.
 */
#pragma once

#include "core/base/EventDispatcher.h"

struct SC_JZ_ARENA_RANK_INFO;
struct VideoVsRecord;

EVENT(JZArena_UpdateInfo)
EVENT(JZArena_UpdateRed)
EVENT(JZArena_Update_VsList)
EVENT(JZArena_Update_BoxInfo)
EVENT(JZArena_Update_HonourInfo)
EVENT(JZArena_Update_AwardState)
EVENT(JZArena_UpdateCDTime)
EVENT(JZArena_Update_Rank, SC_JZ_ARENA_RANK_INFO)
/// The player's past matches.
EVENT(JZArena_UpdateVideoList, std::vector<VideoVsRecord>)

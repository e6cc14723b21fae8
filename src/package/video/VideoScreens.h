/*
 * Declares the screens of battle records with the arguments they open with; the two match lists
 * take none and request their matches once active.
 */
#pragma once

#include "package/video/model/vo/VideoVo.h"
#include "package/viewmaster/Tab.h"

SCREEN(VideoView, TabArgs<>)
SCREEN(VideoSubView)

struct VideoCollectedArgs {
    std::vector<Ref<VideoVo>> records;
    /// How many the collection holds, and may hold.
    int count = 0, limit = 0;
};
SCREEN(VideoCollectedView, VideoCollectedArgs)
SCREEN(VideoSelfLogView, std::vector<Ref<VideoVo>>)

SCREEN(TeamArenaRecordView)
SCREEN(LshyTeamRecordView)

struct TeamRecordDetailArgs {
    // In any order, since the detail view sorts by start time itself.
    std::vector<Ref<VideoVo>> videoList;
};
SCREEN(TeamArenaDetailRecordView, TeamRecordDetailArgs)
SCREEN(LshyTeamDetailRecordView, TeamRecordDetailArgs)

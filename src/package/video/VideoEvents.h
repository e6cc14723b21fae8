#pragma once

#include "core/base/EventDispatcher.h"
#include "package/video/model/VideoDefine.h"
#include "package/video/model/vo/VideoEntry.h"
#include "package/video/model/vo/VideoVsRecord.h"

/// Entries and not records, because each mode makes its own kind of `VideoVo` from them.
struct TeamVideoList {
    TeamVideoFunType funType{};
    std::vector<VideoEntry> videoList;
};

/// Battle records of any kind have arrived.
EVENT(TEAM_VIDEO_DATALIST, TeamVideoList)

// The answers to a request for such a list.
EVENT(UpdateTeamArenaVideoList, std::vector<VideoVsRecord>)
EVENT(UpdateLshyVideoList, std::vector<VideoVsRecord>)

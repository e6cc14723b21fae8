#pragma once

#include "core/base/EventDispatcher.h"
#include "package/video/model/VideoDefine.h"
#include "package/video/model/vo/VideoVsRecord.h"

class VideoVo;

struct TeamVideoList {
    TeamVideoFunType funType{};
    std::vector<Ref<VideoVo>> videoList;
};

EVENT(TEAM_VIDEO_DATALIST, TeamVideoList)

// The answers to a request for such a list.
EVENT(UpdateTeamArenaVideoList, std::vector<VideoVsRecord>)
EVENT(UpdateLshyVideoList, std::vector<VideoVsRecord>)

#pragma once

#include "core/base/EventDispatcher.h"
#include "package/video/model/VideoDefine.h"

class VideoVo;

struct TeamVideoList {
    TeamVideoFunType funType{};
    std::vector<Ref<VideoVo>> videoList;
};

EVENT(TEAM_VIDEO_DATALIST, TeamVideoList)

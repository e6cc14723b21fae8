#pragma once

#include "core/base/EventDispatcher.h"
#include "package/rank/model/RankDefine.h"

struct RankChange {
    RankType rankType{};
};

EVENT(RANK_INFO_UPDATE, RankChange)
EVENT(RANK_MY_INFO_UPDATE)
EVENT(RANK_TASK_AWARD_UPDATE)
EVENT(RANK_OPEN_DRAMA_VIEW)

#pragma once

#include <vector>

#include "core/base/EventDispatcher.h"

struct ActivityGoodsRequest {
    int actId = 0;
};

// The open page of that activity offers its goods for diamonds.
EVENT(EventStarRecruitBuy, ActivityGoodsRequest)
EVENT(EventWiseCounseBuy, ActivityGoodsRequest)

/// The ids of the activities that have begun, and of those that have ended.
EVENT(Activity_New_Open, std::vector<int>)
EVENT(DeleteActivity, std::vector<int>)
EVENT(TimeLimitGiftUpdate)
EVENT(UpdateOnlineAwardGetTime)
EVENT(UpdateOnlineAwardState)
EVENT(EventBeautyBattleBackInArea)

#pragma once

#include "core/base/EventDispatcher.h"

struct ActivityGoodsRequest {
    int actId = 0;
};

// The open page of that activity offers its goods for diamonds.
EVENT(EventStarRecruitBuy, ActivityGoodsRequest)
EVENT(EventWiseCounseBuy, ActivityGoodsRequest)

/// The ids of the activities that have ended.
EVENT(DeleteActivity, std::vector<int>)
EVENT(TimeLimitGiftUpdate)
EVENT(UpdateOnlineAwardGetTime)
EVENT(UpdateOnlineAwardState)
EVENT(EventBeautyBattleBackInArea)

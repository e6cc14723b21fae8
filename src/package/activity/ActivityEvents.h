#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/ActivityProtocol.h"

struct ActivityGoodsRequest {
    int activityId = 0;
};

// The open page of that activity offers its goods for diamonds.
EVENT(EventStarRecruitBuy, ActivityGoodsRequest)
EVENT(EventWiseCounseBuy, ActivityGoodsRequest)

// The list of activities, as ids. An update of it fires those that apply, in this order.
EVENT(InitActivity)
EVENT(Activity_New_Open, std::vector<int>)
EVENT(Activity_State_Change, std::vector<int>)
EVENT(Activity_RedNum_Change, std::vector<int>)
/// All that an update names, the new ones included.
EVENT(ActivityUpdate, std::vector<int>)
EVENT(DeleteActivity, std::vector<int>)

// The goals of one activity. A page hears them by `ActivityScreen::hear`.
EVENT(InitActivityProgressList, SC_ACTIVITY_YUNYING_PROGRESS_INFO)
EVENT(UpdateActivityProgressList, SC_ACTIVITY_YUNYING_PROGRESS_UPDATE)
EVENT(UpdateActivityTargetUpdate, SC_ACTIVITY_YUNYING_TARGET_UPDATE)

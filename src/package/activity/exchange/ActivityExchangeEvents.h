#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/exchange/ActivityExchangeProtocol.h"

EVENT(Init_Grocery_Store, SC_VARIETY_STORE_INFO)
EVENT(Update_Grocery_Store, SC_VARIETY_STORE_INFO_UPDATE)
EVENT(Update_Activity_Exchange, SC_YUNYING_EXCHANGE_INFO)
EVENT(UpdateTimeLimitExchange, SC_TIME_LIMIT_EXCHANGE_PANEL)

struct BoatCollectInfo {
    int activityId = 0;
    Amount historyCollectNum = 0;
    int tid = 0;
    std::vector<BoatCollectBox> boxList;
    std::vector<ActivityExchangeVo> exchangeList;
};
EVENT(EventBoatCollectInfo, BoatCollectInfo)
EVENT(EventBoatCollectBoxGain, SC_YUNYING_BOAT_COLLECT_BOX_GAIN)
EVENT(EventBoatCollectExchange, SC_YUNYING_BOAT_COLLECT_EXCHANGE)

EVENT(YunyingTaskExchangeData, SC_YUNYING_TASK_AND_EXCHANGE_INFO)
EVENT(YunyingTaskExchangeTaskInfo, SC_YUNYING_TASK_AND_EXCHANGE_TASK_INFO)

EVENT(Update_GroupBuy, SC_YUNYING_GROUP_BUY_INFO)
EVENT(Update_GroupExchange, SC_YUNYING_GROUP_BUY_EXCHANGE_INFO)
// The flags of the model.
EVENT(Update_GroupBuyRedPt)
EVENT(Update_GroupExchangeRedPt)

/// The open page of the caves treasure is to show that one of its shops, from 1.
EVENT(CavesTreasureChoose, int)

#pragma once

#include "core/ui/Screen.h"
#include "package/activity/lottery/ActivityLotteryProtocol.h"

SCREEN(ActivityBeautyDrawView)

struct ActivityBeautyShopArgs {
    std::vector<BeautyDrawShop> shopList;
};
SCREEN(ActivityBeautyShopView, ActivityBeautyShopArgs)

struct ActivityDivineAwardArgs {
    int activityId = 0;
};
SCREEN(ActivityDivineAwardView, ActivityDivineAwardArgs)

struct ActivityLuckyFishRecordListArgs {
    std::vector<DrawRecord> recordList;
    /// By default the lucky fish's.
    std::string title;
};
SCREEN(ActivityLuckyFishRecordListView, ActivityLuckyFishRecordListArgs)

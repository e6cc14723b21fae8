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

// What several pages open.

struct ActivityLuckyFishRecordListArgs {
    std::vector<DrawRecord> recordList;
    /// By default the lucky fish's.
    std::string title;
};
SCREEN(ActivityLuckyFishRecordListView, ActivityLuckyFishRecordListArgs)

struct ListedPrize {
    ItemCount item;
    /// The chess piece under which it lies; 0 for none.
    int piece = 0;
};
struct PrizeListArgs {
    std::vector<ListedPrize> prizes;
    /// By default the layout's.
    std::string title;
};
SCREEN(ActivityNewYearsDayFlipCardAwardList, PrizeListArgs)

// The lucky fish.

SCREEN(ActivityLuckyFishView)
SCREEN(ActivityLuckyFishWeekView)
SCREEN(ActivityRatYearsGiftView)
SCREEN(ActivityLuckyFishBigAwardView)

struct WeekBigAwardArgs {
    /// The `showType` of the week.
    int tid = 0;
};
SCREEN(ActivityLuckyFishWeekBigAwardView, WeekBigAwardArgs)
SCREEN(ActivityLuckyFishWeekAwardList, std::vector<WeekDivinePrize>)

SCREEN(ActivityBlessingAltarView)
SCREEN(ActivityDryDragonFortuneView)

struct DryDragonPrizesArgs {
    ItemCounts prizes;
    std::string title;
};
SCREEN(ActivityDryDragonFortuneMoreAwardView, DryDragonPrizesArgs)

SCREEN(ActivityMagicHeroTreasure)
SCREEN(ActivityDivineView)

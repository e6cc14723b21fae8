#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/activity/ActivityRecords.h"
#include "package/common/GameTypes.h"
#include "package/props/model/vo/ItemVo.h"

// The popups that pages of several families share. For the halls, see ActivityHalls.h.

struct ActivityAwardPreviewArgs {
    std::vector<RankBandAwards> awardList;
};
SCREEN(ActivityAwardPreviewView, ActivityAwardPreviewArgs)

struct ActivityBatchExchangeArgs {
    ItemCount item;
    /// The most that can be chosen, and the limit that is shown.
    int canExchangeNum = 1, maxNum = 1;
    Callback<void(int)> callBack;
};
SCREEN(ActivityBatchExchangeView, ActivityBatchExchangeArgs)

/// The tasks of an activity, in a popup.
struct ActivityTaskArgs {
    int activityId = 0;
    ActivityGoals tasks;
};

/// What `ItemPurchaseView` offers for an item.
struct ItemPurchaseArgs {
    std::string name, picture;
    ItemTid cost;
    /// For one.
    Amount price = 1;
    /// The most at once.
    Amount limit = 1;
    /// Gets the count, 0.1 s after the player has agreed.
    Callback<void(Amount)> callBack;
    /// What is chosen at first.
    Amount start = 1;
};

struct ActivityRankAwardArgs {
    std::vector<ActivityRankAward> awardList;
    /// 0 for a player without a rank.
    int selfRank = 0;
};
SCREEN(ActivityRankAwardView, ActivityRankAwardArgs)

/// What a box holds.
struct WishAwardArgs {
    ItemVos awards;
    bool isShowName = false;
    ITEM_AWARD_STATE state{};
};
SCREEN(WishAwardView, WishAwardArgs)
/// For `Milestone::onLook`.
Callback<> lookInto(WishAwardArgs box);

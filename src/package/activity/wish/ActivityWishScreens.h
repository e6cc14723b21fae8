#pragma once

#include "core/ui/Screen.h"
#include "package/activity/wish/ActivityWishProtocol.h"

// Pages of the halls.
SCREEN(ActivityRedBagNoticeView)
SCREEN(CarnivalRedPacketView)
SCREEN(SpringFestivalVovView)

SCREEN(ActivityRedBagListView)

struct ActivityRedBagArgs {
    int redBagId = 0;
    /// Who has taken shares; none for a bag that is still to be opened.
    std::optional<SC_OPEN_ACTIVITY_RED_BAG> opened;
};
SCREEN(ActivityRedBagView, ActivityRedBagArgs)

struct CarnivalRecordArgs {
    CarnivalRecordKind kind{};
    std::vector<CarnivalRecord> records;
};
SCREEN(CarnivalRedPacketRecordView, CarnivalRecordArgs)

/// It shows the wish of the next `Spring_Festival_Wish_Refresh`.
SCREEN(WishCommitView)

struct WishLikeArgs {
    PlayerId playerId;
    /// It closes with this activity.
    std::optional<int> activityId;
};
SCREEN(WishLikeView, WishLikeArgs)

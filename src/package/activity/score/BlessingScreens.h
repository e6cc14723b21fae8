#pragma once

#include "core/ui/Screen.h"
#include "package/activity/score/ActivityScoreProtocol.h"

// Pages of the halls.
SCREEN(ActivityWelkin)
SCREEN(ActivityWishingTreeView)
SCREEN(ActivityWingAssembleView)

/// How often to make a wish.
struct BlessingWishArgs {
    int activityId = 0;
    BlessingWish wish;
};
SCREEN(WishUseItemView, BlessingWishArgs)
SCREEN(ActivityWishingTreeUseView, BlessingWishArgs)

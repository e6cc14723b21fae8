#pragma once

#include "core/ui/Screen.h"

// The pages. They are shown by the halls.
SCREEN(ActivityExchangeView)
SCREEN(ActivityGroceryStoreView)
SCREEN(ActivityLimitChangeView)
SCREEN(ActivityGroupBuyView)
SCREEN(ActivityCavesTreasureView)
SCREEN(ActivityTongQueView)
SCREEN(ActivityDragonsDayZongZiEverywhereView)
SCREEN(ActivityDragonsDayZongZiFragrantView)

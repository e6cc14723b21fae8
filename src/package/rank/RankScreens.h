#pragma once

#include "core/ui/Screen.h"
#include "package/rank/model/RankDefine.h"
#include "package/viewmaster/Tab.h"

struct RankScopeArgs {
    RankScope scope = RankScope::Server;
};

SCREEN(RankView, TabArgs<RankScopeArgs>)
SCREEN(RankListView, RankScopeArgs)
SCREEN(RankAwardView, RankType)
/// Takes the id of the goal's task.
SCREEN(RankTopFiveView, int)

SCREEN(RankDramaView, RankScopeArgs)
SCREEN(RankTrialTowerView, RankScopeArgs)
SCREEN(RankHightTowerView)
SCREEN(RankArenaView)
SCREEN(RankFightView, RankScopeArgs)
SCREEN(RankAdventureView)
SCREEN(RankGuildView, RankScopeArgs)
SCREEN(RankActivityView)
SCREEN(RankActivityTwoView)
/// Whoever opens it asks for the `WishLike` board.
SCREEN(RankWishHotView)

#pragma once

#include "core/base/EventDispatcher.h"
#include "package/common/GameTypes.h"
#include "package/swornhall/model/SwornHallDefine.h"

EVENT(SwornHallRedDot)
EVENT(UpdateSwornHallLv, SwornHallUpdateType)

/// A seat of the peach garden has changed, or what its hero has there.
struct PeachSwornChange {
    HeroId id;
    HeroId leader, sowrnId;
};
EVENT(UpdatePeachSwornHero, PeachSwornChange)

/// The answer to a request for a sworn preview's fight power.
struct PeachSwornPreview {
    /// The leader.
    HeroId heroId;
    int pos = 0;
    /// The hero to be sworn.
    HeroId sworn_id;
    Amount fight = 0;
};
EVENT(PeachSwornPreviewInfo, PeachSwornPreview)

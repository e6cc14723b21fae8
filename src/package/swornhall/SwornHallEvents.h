#pragma once

#include "core/base/EventDispatcher.h"
#include "package/common/GameTypes.h"
#include "package/swornhall/model/SwornHallDefine.h"

struct SC_RESET_GATHERING_SCIENCE_PANEL;

EVENT(SwornHallRedDot)
/// The hall has broken through the heroes' ordinary highest level.
EVENT(SwornStageChange)
EVENT(UpdateSwornHallLv, SwornHallUpdateType)

/// A seat has changed.
EVENT(SwornHallList)

/// The player has chosen a hero for a seat of the hall.
struct SwornSeatChoice {
    HeroId id;
    int pos = 0;
};
EVENT(SwornSelectHero, SwornSeatChoice)
/// The player has confirmed the next level.
EVENT(SwornHallBreak)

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

EVENT(SwornSkillUpdate)
/// The player has looked at a science skill for the first time since login.
EVENT(SwornSkillLoginCheck)
EVENT(UpdateResetSkill, SC_RESET_GATHERING_SCIENCE_PANEL)

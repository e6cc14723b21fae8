#pragma once

#include "core/base/EventDispatcher.h"
#include "package/common/GameTypes.h"

// What a hero record announces while it is filled.

struct HeroGiftChange {
    HeroId id;
    /// The slot, counted from 0.
    int index = 0;
};

struct HeroRefill {
    HeroId id;
};

/// The payload is the hero's template.
EVENT(Hero_Change_Fashion, int)
EVENT(HERO_GIFT_CHANGE, HeroGiftChange)
EVENT(UPDATE_HEOR_INFO, HeroRefill)

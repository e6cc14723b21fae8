/*
 * Stores a dismissed stone dot before firing the event, so that listeners already read it as
 * dismissed.
 */
#include "package/hero/model/side/HeroSeenDots.h"

#include "core/base/EventBus.h"
#include "package/hero/HeroSideEvents.h"

void HeroSeenDots::setStoneNotShowRed(const HeroId& heroId, int slot) {
    _dismissedStones.emplace(slot, heroId);
    fireGlobalEvent(Event::Hero_Stone_Red_Update);
}

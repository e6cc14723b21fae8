#pragma once

#include "core/base/EventDispatcher.h"

/// The seer has offered a hero, or the player has answered the offer.
EVENT(SEER_CHANGE_HERO)
/// The link is lost, and an offer with it.
EVENT(CLEAR_HERO_CHANGE_INFO)

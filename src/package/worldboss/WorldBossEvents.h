/*
 * Declares one event through the EVENT macro, for senders and listeners to share.
 */
#pragma once

#include "core/base/EventDispatcher.h"

EVENT(WORLD_BOSS_STATE_UPDATE)

/*
 * Declares the event fired after the model has stored new boss state.
 */
#pragma once

#include "core/base/EventDispatcher.h"

EVENT(CROSS_BOSS_INFO_UPDATE)

/*
 * Declares the event fired after daily dungeon data reaches the model.
 */
#pragma once

#include "core/base/EventDispatcher.h"

EVENT(UPDATE_DAILY_DUP_INFO)

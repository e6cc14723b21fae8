/*
 * Declares the event that follows each stored report of the seven-day login.
 */
#pragma once

#include "core/base/EventDispatcher.h"

EVENT(UpdateLoginSevenInfo)

/*
 * Declares separate events for a full load of the seven-day goals and for partial changes.
 */
#pragma once

#include "core/base/EventDispatcher.h"

EVENT(SevenGoalInfo)
EVENT(SevenGoalInfoUpdate)

/*
 * Declares the events that the ladder model fires after storing new data.
 */
#pragma once

#include "core/base/EventDispatcher.h"

EVENT(LadderInfoChange)
EVENT(LadderAttrChange)
EVENT(LadderTop3HeroChange)

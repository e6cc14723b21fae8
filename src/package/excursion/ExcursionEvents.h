/*
 * Declares the EXCURSION_RED_PT_UPDATE event through the dispatcher's EVENT macro.
 */
#pragma once

#include "core/base/EventDispatcher.h"

EVENT(EXCURSION_RED_PT_UPDATE)

/*
 * Declares the event that the gift model fires after taking in server data.
 */
#pragma once

#include "core/base/EventDispatcher.h"

EVENT(UpdateSuperGiftInfo)

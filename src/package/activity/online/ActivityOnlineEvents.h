/*
 * Neither event carries data, so listeners read the model anew.
 */
#pragma once

#include "core/base/EventDispatcher.h"

EVENT(UpdateOnlineAwardGetTime)
EVENT(UpdateOnlineAwardState)

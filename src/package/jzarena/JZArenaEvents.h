#pragma once

#include "core/base/EventDispatcher.h"

EVENT(JZArena_UpdateInfo)
EVENT(JZArena_UpdateRed)

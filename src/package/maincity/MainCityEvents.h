#pragma once

#include "core/base/EventDispatcher.h"

/// Starts the music of the open screens anew.
EVENT(MUSIC_CHANGE)

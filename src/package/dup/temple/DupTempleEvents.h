#pragma once

#include "core/base/EventDispatcher.h"

/// The seats of the temple have changed.
EVENT(StarRiverTempleInfo)

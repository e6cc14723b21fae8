#pragma once

#include "core/base/EventDispatcher.h"

/// A camp has another level, so red dots may change.
EVENT(DiShaRedDot)
/// The answer to a level-up.
EVENT(Land_Strength_Lvlup)

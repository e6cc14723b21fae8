#pragma once

#include "core/base/EventDispatcher.h"
#include "package/common/GameTypes.h"

/// Asks for that player's profile.
EVENT(OPEN_OTHER_INFO, PlayerId)
/// Fired on `KingInfoModel` itself.
EVENT(OTHER_KING_DATA)

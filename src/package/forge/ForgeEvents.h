#pragma once

#include "core/base/EventDispatcher.h"
#include "package/forge/model/ForgeDefine.h"

/// The same as `ForgeController::onOpenView`. Screens that are in the forge's way close themselves.
EVENT(FORGE_OPEN_VIEW, ForgeTabIndex)

EVENT(FORGE_SMELT_UPDATE)
EVENT(FORGE_RECORD_LIST_UPDATE)
/// The player has asked for a compound of all magic stones.
EVENT(FORGE_ALL_FUSHI)

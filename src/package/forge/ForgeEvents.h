#pragma once

#include "core/base/EventDispatcher.h"
#include "package/forge/model/ForgeDefine.h"

/// The same as `ForgeController::onOpenView`.
EVENT(FORGE_OPEN_VIEW, ForgeTabIndex)

#pragma once

#include "core/base/EventDispatcher.h"

/// The map has new towers, stars and ranks.
EVENT(GuildWarUpdateInfo)
EVENT(GuildWarUpdateLogRed)
/// The server has newer ones than the client.
EVENT(GuildWarInfoChange)

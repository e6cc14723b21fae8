#pragma once

#include "core/base/EventDispatcher.h"

EVENT(UpdateGuildDupList)
EVENT(GuildJoinSuccess)
EVENT(GuildQuitSuccess)
EVENT(InitRedPackageListData)
EVENT(UpdateRedPackageData)

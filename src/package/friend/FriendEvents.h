#pragma once

#include "core/base/EventDispatcher.h"
#include "package/common/GameTypes.h"

EVENT(Add_New_Friend, std::vector<PlayerId>)
EVENT(UPDATE_FRIEND_RED)

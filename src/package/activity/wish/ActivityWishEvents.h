#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/wish/ActivityWishProtocol.h"

/// The list of red bags is new. Whether one waits for the player is told by `UpdateRedPackageData`, as for the guild's.
EVENT(ActivityRedBag)

EVENT(Carnival_Red_Packet_Info, SC_CARNIVAL_RED_PACKET)

EVENT(Spring_Festival_Wish, SC_YUNYING_WISH_WELL)
/// The wish that was drawn for the player.
EVENT(Spring_Festival_Wish_Refresh, SC_REFRESH_WISH)
EVENT(Player_Wish_Refresh, SC_PLAYER_WISH_INFO)

#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/gift/OptionalGiftProtocol.h"

/// The packs and their slots are in order.
EVENT(EventPrivateBuyGift, SC_GET_PRIVATE_BUY_GIFT_INFO)

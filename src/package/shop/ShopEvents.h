#pragma once

#include "core/base/EventDispatcher.h"
#include "package/shop/ShopProtocol.h"

/// The goods of a shop have come, in their order.
EVENT(Shop_Data_Update, SC_SHOP_INFO)
/// Ids repeat from shop to shop, so the changed goods mean something only to a list of that shop.
EVENT(Shop_Buy_Succ, SC_SHOP_BUY)
/// Only a screen that waits for the answer needs to know.
EVENT(Shop_Buy_Refused)
/// The goods of these shops have changed; whoever shows them asks again.
EVENT(Shop_Update, SC_UPDATE_SHOP)
EVENT(UpdateGuildWarShopRed)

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

// The elf shop.
EVENT(Elf_Data_Init)
/// Every answer to a purchase, also a refusal.
EVENT(Elf_Buy_Succ)
EVENT(Elf_Data_List_Update)
EVENT(Elf_Info_Update)

// The lucky treasure.
EVENT(Lucky_Treasure_Init)
EVENT(Lucky_Treasure_Reward, SC_EXTRACT_TREASURE)
/// Only a screen that waits for the answer needs to know.
EVENT(Lucky_Draw_Refused)
EVENT(Lucky_Update_FreeTime, LuckyTreasure)
EVENT(Lucky_Update_TreasureList, LuckyTreasure)
EVENT(Lucky_Update_RecordList, LuckyTreasure)
EVENT(Lucky_Update_LuckValue, LuckyTreasure)
EVENT(Lucky_Update_LuckList, LuckyTreasure)
struct LuckyDrawAgain {
    LuckyTreasure id{};
    LuckyDraw type{};
};
/// The open wheel is to draw once more.
EVENT(ONE_MORE_Lucky, LuckyDrawAgain)

#pragma once

#include "core/base/EventDispatcher.h"
#include "package/shop/treasure/LuckyTreasureProtocol.h"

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

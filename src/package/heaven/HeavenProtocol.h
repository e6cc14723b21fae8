#pragma once

#include "package/common/GameTypes.h"
#include "package/heaven/model/HeavenDefine.h"

struct ServerHeavenChapter {
    int chapter = 0;
    HeavenChapterState state{};
    /// 1 when a star award waits.
    int award_state = 0;
    FIELDS(chapter, state, award_state)
};

struct SC_HEAVEN_DUP_CHAPTER_STATE {
    Columns<ServerHeavenChapter> chapters;
    PACKET(SC_HEAVEN_DUP_CHAPTER_STATE, 50001, chapters)
};

// The shop. Its goods stand in a table; the server only counts today's purchases. Goods go by their place in the tab,
// from 1.

struct CS_HEAVEN_SHOP_INFO {
    int shopType = 0;
    PACKET(CS_HEAVEN_SHOP_INFO, 50021, shopType)
};

struct CS_HEAVEN_SHOP_BUY {
    int shopType = 0, goodsIndex = 0;
    Amount count = 0;
    PACKET(CS_HEAVEN_SHOP_BUY, 50022, shopType, goodsIndex, count)
};

struct ServerHeavenPurchases {
    int goodsIndex = 0, count = 0;
    FIELDS(goodsIndex, count)
};

struct SC_HEAVEN_SHOP_INFO {
    int shopType = 0;
    /// Those that have changed, or none to forget all.
    Columns<ServerHeavenPurchases> purchases;
    PACKET(SC_HEAVEN_SHOP_INFO, 50023, shopType, purchases)
};

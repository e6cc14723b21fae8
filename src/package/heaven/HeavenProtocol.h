#pragma once

#include "package/battle/model/BattleDefine.h"
#include "package/common/GameTypes.h"
#include "package/heaven/HeavenPrayRecords.h"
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

/// Today's tries, which all stages share.
struct SC_HEAVEN_DUP_TIMES_INFO {
    /// Tries left, and those that can still be bought.
    int count = 0, buyCount = 0;
    /// Diamonds for the next.
    Amount price = 0;
    PACKET(SC_HEAVEN_DUP_TIMES_INFO, 50002, count, buyCount, price)
};

struct CS_HEAVEN_DUP_STAR_AWARD {
    int chapter = 0;
    PACKET(CS_HEAVEN_DUP_STAR_AWARD, 50003, chapter)
};
struct ServerHeavenStarAward {
    /// The stars that it takes: 10, 20 or 30.
    int index = 0;
    ITEM_AWARD_STATE state{};
    ItemCounts award_list;
    FIELDS(index, state, award_list)
};
struct SC_HEAVEN_DUP_STAR_AWARD {
    int chapter = 0;
    std::vector<ServerHeavenStarAward> awards;
    PACKET(SC_HEAVEN_DUP_STAR_AWARD, 50004, chapter, awards)
};
struct CS_HEAVEN_DUP_GET_STAR_AWARD {
    int chapter = 0, index = 0;
    PACKET(CS_HEAVEN_DUP_GET_STAR_AWARD, 50005, chapter, index)
};

struct CS_HEAVEN_DUP_INFO {
    int chapter = 0;
    PACKET(CS_HEAVEN_DUP_INFO, 50006, chapter)
};
struct ServerHeavenDup {
    int dup_id = 0;
    /// The kinds of the conditions that were met.
    std::vector<int> cond_list;
    FIELDS(dup_id, cond_list)
};
struct SC_HEAVEN_DUP_INFO {
    int chapter = 0;
    std::vector<ServerHeavenDup> stages;
    PACKET(SC_HEAVEN_DUP_INFO, 50007, chapter, stages)
};

/// Begins the fight or, with chapter 0, goes on with the next wave.
struct CS_HEAVEN_DUP_BATTLE {
    int chapter = 0, dupId = 0;
    BATTLE_SKIP_TYPE skip{};
    PACKET(CS_HEAVEN_DUP_BATTLE, 50008, chapter, dupId, skip)
};
struct CS_HEAVEN_DUP_BUY_TIMES {
    HeavenTryUse use{};
    /// The stage that the try is for, if any.
    int chapter = 0, dupId = 0;
    PACKET(CS_HEAVEN_DUP_BUY_TIMES, 50009, use, chapter, dupId)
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

// The prayer.

struct CS_HEAVEN_PRAY {
    int prayId = 0;
    PrayKind kind{};
    PACKET(CS_HEAVEN_PRAY, 50031, prayId, kind)
};
struct SC_HEAVEN_PRAY {
    int prayId = 0;
    PrayKind kind{};
    ItemCounts awards;
    PACKET(SC_HEAVEN_PRAY, 50032, prayId, kind, awards)
};

struct CS_HEAVEN_PRAY_DETAIL_RECORD {
    int prayId = 0;
    PACKET(CS_HEAVEN_PRAY_DETAIL_RECORD, 50033, prayId)
};
struct SC_HEAVEN_PRAY_DETAIL_RECORD {
    int prayId = 0;
    /// The player's, and everybody's.
    std::vector<HeavenPrayRecordVo> own, all;
    PACKET(SC_HEAVEN_PRAY_DETAIL_RECORD, 50034, prayId, own, all)
};

struct CS_HEAVEN_PRAY_TARGET_GET {
    int prayId = 0, index = 0;
    PACKET(CS_HEAVEN_PRAY_TARGET_GET, 50035, prayId, index)
};

struct SC_HEAVEN_PRAY_INFO {
    int freeTimes = 0;
    /// The open pools; the last of them opened last.
    std::vector<ServerPrayInfo> pools;
    PACKET(SC_HEAVEN_PRAY_INFO, 50036, freeTimes, pools)
};
struct SC_HEAVEN_PRAY_TIMES_UPDATE {
    int freeTimes = 0;
    PACKET(SC_HEAVEN_PRAY_TIMES_UPDATE, 50037, freeTimes)
};
struct SC_HEAVEN_PRAY_LIST_UPDATE {
    std::vector<ServerPrayInfo> pools;
    PACKET(SC_HEAVEN_PRAY_LIST_UPDATE, 50038, pools)
};

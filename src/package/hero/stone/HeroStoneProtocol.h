/*
 * Declares the packets that wear, remove, upgrade, lock, sell and pass on magic stones, and those
 * that pray for stones and for gems. CS_ structs are requests and SC_ structs are what comes back;
 * PACKET gives each its number, rising by one from 74001 to 74026, together with the list of its
 * fields. A worn stone is named by hero and hole, a stone in the bag by its item id. Both kinds of
 * prayer share the same record types, held in plain vectors for stones and in Columns for gems.
 */
#pragma once

#include "base/Json.h"
#include "package/common/IdOrZero.h"
#include "package/heaven/HeavenPrayRecords.h"
#include "package/props/ItemRecords.h"

// Magic stones, and the prayers for stones and for gems.

struct CS_HERO_WEAR_STONE {
    HeroId heroId;
    // The slot number, which HeroStoneVo holds as its id, so the screens pass that id for it.
    int hole = 0;
    ItemId itemId;
    PACKET(CS_HERO_WEAR_STONE, 74001, heroId, hole, itemId)
};

struct SC_HERO_WEAR_STONE {
    int result = 0;
    PACKET(SC_HERO_WEAR_STONE, 74002, result)
};

struct CS_HERO_UNLOAD_STONE {
    HeroId heroId;
    int hole = 0;
    PACKET(CS_HERO_UNLOAD_STONE, 74003, heroId, hole)
};

struct SC_HERO_UNLOAD_STONE {
    int result = 0;
    PACKET(SC_HERO_UNLOAD_STONE, 74004, result)
};

struct CS_HERO_STONE_UP_LV {
    HeroId heroId;
    int hole = 0;
    std::vector<ItemId> materials;
    PACKET(CS_HERO_STONE_UP_LV, 74005, heroId, hole, materials)
};

struct SC_HERO_STONE_UP_LV {
    int result = 0;
    PACKET(SC_HERO_STONE_UP_LV, 74006, result)
};

// One packet serves both places: a stone in the bag is named by itemId alone, a worn one by heroId
// and hole together.
struct CS_MAGIC_STONE_LOCK {
    /// 0 for a worn stone.
    IdOrZero itemId;
    /// Empty for a stone in the bag.
    HeroId heroId;
    int hole = 0;
    int lock = 0;
    PACKET(CS_MAGIC_STONE_LOCK, 74007, itemId, heroId, hole, lock)
};

struct CS_MAGIC_STONE_INHERIT {
    HeroId heroId;
    int hole = 0;
    // An attribute type, not a position in a list: this roll of the worn stone gives way to
    // newAttr of the bag stone. A blank roll has type 0.
    int oldAttr = 0;
    ItemId itemId;
    int newAttr = 0;
    PACKET(CS_MAGIC_STONE_INHERIT, 74008, heroId, hole, oldAttr, itemId, newAttr)
};

struct CS_MAGIC_STONE_SELL_PREVIEW {
    std::vector<int> qualities;
    std::vector<int> types;
    PACKET(CS_MAGIC_STONE_SELL_PREVIEW, 74009, qualities, types)
};

struct SC_MAGIC_STONE_SELL_PREVIEW {
    int num = 0;
    ServerItems awards;
    PACKET(SC_MAGIC_STONE_SELL_PREVIEW, 74010, num, awards)
};

struct CS_MAGIC_STONE_SELL {
    std::vector<int> qualities;
    std::vector<int> types;
    PACKET(CS_MAGIC_STONE_SELL, 74011, qualities, types)
};

struct CS_MAGIC_STONE_SELL_ONE_PREVIEW {
    ItemId itemId;
    PACKET(CS_MAGIC_STONE_SELL_ONE_PREVIEW, 74012, itemId)
};

struct SC_MAGIC_STONE_SELL_ONE_PREVIEW {
    // Comes back with the awards, so that the answer can be matched with the stone that was asked
    // about.
    ItemId itemId;
    ServerItems awards;
    PACKET(SC_MAGIC_STONE_SELL_ONE_PREVIEW, 74013, itemId, awards)
};

struct CS_MAGIC_STONE_SELL_ONE {
    ItemId itemId;
    PACKET(CS_MAGIC_STONE_SELL_ONE, 74014, itemId)
};

struct SC_MAGIC_STONE_PRAY_INFO {
    // Counts what is left and so runs down to 0, whereas the gem prayers below count the ones
    // used.
    int freeTimes = 0;
    PACKET(SC_MAGIC_STONE_PRAY_INFO, 74015, freeTimes)
};

struct CS_MAGIC_STONE_PRAY {
    PrayKind kind{};
    PACKET(CS_MAGIC_STONE_PRAY, 74016, kind)
};

struct SC_MAGIC_STONE_PRAY {
    Json unread;
    ServerItems awards;
    PACKET(SC_MAGIC_STONE_PRAY, 74017, unread, awards)
};

struct OwnPrayRecord {
    ItemTid item_tid;
    Amount item_num = 0;
    FIELDS(item_tid, item_num)
};

/// The few wins that the prayer screen lists, or the whole record.
enum class StoneRecordKind { Brief = 1, Full = 2 };

struct CS_MAGIC_STONE_PRAY_DETAIL_RECORD {
    // Starts as 0, which is neither Brief (1) nor Full (2), so it has to be set before sending.
    StoneRecordKind kind{};
    PACKET(CS_MAGIC_STONE_PRAY_DETAIL_RECORD, 74018, kind)
};

struct SC_MAGIC_STONE_PRAY_DETAIL_RECORD {
    StoneRecordKind kind{};
    std::vector<OwnPrayRecord> own;
    std::vector<HeavenPrayRecordVo> all;
    PACKET(SC_MAGIC_STONE_PRAY_DETAIL_RECORD, 74019, kind, own, all)
};

struct SC_GEMSTONE_PRAY_INFO {
    int pray_id = 0;
    int freeTimesUsed = 0;
    int cur_pray_times = 0;
    Columns<HeavenPrayRecordVo> brief_record_list;
    Columns<HeavenPrayTargetAward> targets;
    int cur_progress = 0;
    int max_progress = 0;
    PACKET(SC_GEMSTONE_PRAY_INFO, 74020, pray_id, freeTimesUsed, cur_pray_times, brief_record_list, targets,
           cur_progress, max_progress)
};

struct SC_GEMSTONE_PRAY_TIMES_UPDATE {
    int freeTimesUsed = 0;
    PACKET(SC_GEMSTONE_PRAY_TIMES_UPDATE, 74021, freeTimesUsed)
};

struct CS_GEMSTONE_PRAY_DETAIL_RECORD {
    int prayId = 0;
    PACKET(CS_GEMSTONE_PRAY_DETAIL_RECORD, 74022, prayId)
};

struct SC_GEMSTONE_PRAY_DETAIL_RECORD {
    Json unread1;
    Json unread2;
    Columns<OwnPrayRecord> own;
    Columns<HeavenPrayRecordVo> all;
    PACKET(SC_GEMSTONE_PRAY_DETAIL_RECORD, 74023, unread1, unread2, own, all)
};

struct CS_GEMSTONE_PRAY {
    int prayId = 0;
    PrayKind kind{};
    PACKET(CS_GEMSTONE_PRAY, 74024, prayId, kind)
};

struct SC_GEMSTONE_PRAY {
    Json unread;
    PrayKind kind{};
    Columns<ItemCount> awards;
    PACKET(SC_GEMSTONE_PRAY, 74025, unread, kind, awards)
};

struct CS_GEMSTONE_PRAY_TARGET_GET {
    int prayId = 0;
    // The index that the prayer screen's list of targets reports, within the pool prayId.
    int index = 0;
    PACKET(CS_GEMSTONE_PRAY_TARGET_GET, 74026, prayId, index)
};

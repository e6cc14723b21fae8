/*
 * Declares the packets numbered 12201 to 12234, with a small record for the player's own prayer
 * results. Two ways of naming a stone recur: a worn one by its hero and hole, one in the bag by
 * its item id. Sales come in pairs, a preview that brings back the awards and then the sale
 * itself, and the two requests of a pair have the same members. Bulk sales choose by quality, and
 * for stones by type too, instead of listing items.
 */
#pragma once

#include "base/Json.h"
#include "package/heaven/HeavenPrayRecords.h"
#include "package/hero/HeroRequestKinds.h"
#include "package/hero/IdOrZero.h"
#include "package/props/ItemRecords.h"

// Magic stones, the stone and gem prayers, the sale of gems, and the exclusive treasure.

struct CS_HERO_WEAR_STONE {
    HeroId heroId;
    int hole = 0;
    ItemId itemId;
    PACKET(CS_HERO_WEAR_STONE, 12201, heroId, hole, itemId)
};

struct SC_HERO_WEAR_STONE {
    int result = 0;
    PACKET(SC_HERO_WEAR_STONE, 12202, result)
};

struct CS_HERO_UNLOAD_STONE {
    HeroId heroId;
    int hole = 0;
    PACKET(CS_HERO_UNLOAD_STONE, 12203, heroId, hole)
};

struct SC_HERO_UNLOAD_STONE {
    int result = 0;
    PACKET(SC_HERO_UNLOAD_STONE, 12204, result)
};

// The stone to raise is named by hero and hole, so it has to be a worn one; the materials are
// named by item id.
struct CS_HERO_STONE_UP_LV {
    HeroId heroId;
    int hole = 0;
    std::vector<ItemId> materials;
    PACKET(CS_HERO_STONE_UP_LV, 12205, heroId, hole, materials)
};

struct SC_HERO_STONE_UP_LV {
    int result = 0;
    PACKET(SC_HERO_STONE_UP_LV, 12206, result)
};

struct CS_MAGIC_STONE_LOCK {
    /// 0 for a worn stone.
    IdOrZero itemId;
    /// Empty for a stone in the bag.
    HeroId heroId;
    int hole = 0;
    int lock = 0;
    PACKET(CS_MAGIC_STONE_LOCK, 12207, itemId, heroId, hole, lock)
};

// Joins two stones: `heroId` and `hole` name the worn one, to which `oldAttr` belongs, while
// `itemId` names the other, to which `newAttr` belongs.
struct CS_MAGIC_STONE_INHERIT {
    HeroId heroId;
    int hole = 0;
    int oldAttr = 0;
    ItemId itemId;
    int newAttr = 0;
    PACKET(CS_MAGIC_STONE_INHERIT, 12208, heroId, hole, oldAttr, itemId, newAttr)
};

struct CS_MAGIC_STONE_SELL_PREVIEW {
    std::vector<int> qualities;
    std::vector<int> types;
    PACKET(CS_MAGIC_STONE_SELL_PREVIEW, 12209, qualities, types)
};

// Does not repeat the qualities and types. If the player changes the filter quickly, the packet
// itself does not show which choice it answers.
struct SC_MAGIC_STONE_SELL_PREVIEW {
    int num = 0;
    ServerItems awards;
    PACKET(SC_MAGIC_STONE_SELL_PREVIEW, 12210, num, awards)
};

// Nothing here refers back to a preview, so the same two lists have to be given again for the sale
// to match what was shown.
struct CS_MAGIC_STONE_SELL {
    std::vector<int> qualities;
    std::vector<int> types;
    PACKET(CS_MAGIC_STONE_SELL, 12211, qualities, types)
};

struct CS_MAGIC_STONE_SELL_ONE_PREVIEW {
    ItemId itemId;
    PACKET(CS_MAGIC_STONE_SELL_ONE_PREVIEW, 12212, itemId)
};

// Repeats the item id, so that the receiver can match the awards to the stone asked about.
struct SC_MAGIC_STONE_SELL_ONE_PREVIEW {
    ItemId itemId;
    ServerItems awards;
    PACKET(SC_MAGIC_STONE_SELL_ONE_PREVIEW, 12213, itemId, awards)
};

struct CS_MAGIC_STONE_SELL_ONE {
    ItemId itemId;
    PACKET(CS_MAGIC_STONE_SELL_ONE, 12214, itemId)
};

struct SC_MAGIC_STONE_PRAY_INFO {
    int freeTimes = 0;
    PACKET(SC_MAGIC_STONE_PRAY_INFO, 12215, freeTimes)
};

// Kind 1 prays once and 2 ten times; the default of 0 is neither, so it has to be set.
struct CS_MAGIC_STONE_PRAY {
    PrayKind kind{};
    PACKET(CS_MAGIC_STONE_PRAY, 12216, kind)
};

struct SC_MAGIC_STONE_PRAY {
    Json unread;
    ServerItems awards;
    PACKET(SC_MAGIC_STONE_PRAY, 12217, unread, awards)
};

struct OwnPrayRecord {
    ItemTid item_tid;
    Amount item_num = 0;
    FIELDS(item_tid, item_num)
};

struct CS_MAGIC_STONE_PRAY_DETAIL_RECORD {
    StoneRecordKind kind{};
    PACKET(CS_MAGIC_STONE_PRAY_DETAIL_RECORD, 12218, kind)
};

// `kind` comes back so that the receiver can tell the brief list from the full record, which have
// the same shape.
struct SC_MAGIC_STONE_PRAY_DETAIL_RECORD {
    StoneRecordKind kind{};
    std::vector<OwnPrayRecord> own;
    std::vector<HeavenPrayRecordVo> all;
    PACKET(SC_MAGIC_STONE_PRAY_DETAIL_RECORD, 12219, kind, own, all)
};

struct SC_GEMSTONE_PRAY_INFO {
    int pray_id = 0;
    int freeTimesUsed = 0;
    int cur_pray_times = 0;
    Columns<HeavenPrayRecordVo> brief_record_list;
    Columns<HeavenPrayTargetAward> targets;
    int cur_progress = 0;
    int max_progress = 0;
    PACKET(SC_GEMSTONE_PRAY_INFO, 12220, pray_id, freeTimesUsed, cur_pray_times, brief_record_list, targets,
           cur_progress, max_progress)
};

// Refreshes one value of SC_GEMSTONE_PRAY_INFO. It has no prayer id, so the receiver has to apply
// it to the prayer it already knows.
struct SC_GEMSTONE_PRAY_TIMES_UPDATE {
    int freeTimesUsed = 0;
    PACKET(SC_GEMSTONE_PRAY_TIMES_UPDATE, 12221, freeTimesUsed)
};

// Takes a prayer id where the request for magic stones takes a StoneRecordKind; the brief list of
// gems travels in SC_GEMSTONE_PRAY_INFO instead.
struct CS_GEMSTONE_PRAY_DETAIL_RECORD {
    int prayId = 0;
    PACKET(CS_GEMSTONE_PRAY_DETAIL_RECORD, 12222, prayId)
};

struct SC_GEMSTONE_PRAY_DETAIL_RECORD {
    Json unread1;
    Json unread2;
    Columns<OwnPrayRecord> own;
    Columns<HeavenPrayRecordVo> all;
    PACKET(SC_GEMSTONE_PRAY_DETAIL_RECORD, 12223, unread1, unread2, own, all)
};

struct CS_GEMSTONE_PRAY {
    int prayId = 0;
    PrayKind kind{};
    PACKET(CS_GEMSTONE_PRAY, 12224, prayId, kind)
};

struct SC_GEMSTONE_PRAY {
    Json unread;
    PrayKind kind{};
    Columns<ItemCount> awards;
    PACKET(SC_GEMSTONE_PRAY, 12225, unread, kind, awards)
};

struct CS_GEMSTONE_PRAY_TARGET_GET {
    int prayId = 0;
    int index = 0;
    PACKET(CS_GEMSTONE_PRAY_TARGET_GET, 12226, prayId, index)
};

// Gems are chosen by quality alone, without the list of types that stones have.
struct CS_SELL_ALL_GEM_PREVIEW {
    std::vector<int> qualities;
    PACKET(CS_SELL_ALL_GEM_PREVIEW, 12227, qualities)
};

struct SC_SELL_ALL_GEM_PREVIEW {
    int num = 0;
    Columns<ItemCount> awards;
    PACKET(SC_SELL_ALL_GEM_PREVIEW, 12228, num, awards)
};

struct CS_SELL_ALL_GEM {
    std::vector<int> qualities;
    PACKET(CS_SELL_ALL_GEM, 12229, qualities)
};

// Materials are heroes named by their own ids, not by template, so that copies of one template can
// be told apart.
struct CS_HERO_UNLOCK_EXCLUSIVE {
    HeroId heroId;
    std::vector<HeroId> firstMaterials;
    std::vector<HeroId> secondMaterials;
    PACKET(CS_HERO_UNLOCK_EXCLUSIVE, 12230, heroId, firstMaterials, secondMaterials)
};

struct CS_TREASURE_SET_GEM {
    HeroId heroId;
    int pos = 0;
    /// 0 takes the gem off.
    IdOrZero itemId;
    PACKET(CS_TREASURE_SET_GEM, 12231, heroId, pos, itemId)
};

struct CS_TREASURE_RECAST {
    HeroId heroId;
    // Leave it empty to lock nothing. A value of 0 is not the same as empty, as it counts as a
    // given number.
    std::optional<int> lockedComb;
    PACKET(CS_TREASURE_RECAST, 12232, heroId, lockedComb)
};

// The recast to be saved is not in the packet, so the server has to know it from an earlier
// CS_TREASURE_RECAST.
struct CS_TREASURE_SAVE_RECAST {
    HeroId heroId;
    PACKET(CS_TREASURE_SAVE_RECAST, 12233, heroId)
};

struct CS_TREASURE_UP_LV {
    HeroId heroId;
    PACKET(CS_TREASURE_UP_LV, 12234, heroId)
};

#pragma once

#include "package/common/GameTypes.h"
#include "package/forge/model/ForgeDefine.h"

/// What was gained and spent reaches the client with the bag and the player's coins.

struct CS_FORGE_EQUIP {
    /// What to make, and how many.
    ItemTid tid;
    Amount count = 0;
    PACKET(CS_FORGE_EQUIP, 29001, tid, count)
};

/// Merges all that can be merged for a slot.
struct CS_FORGE_ALL_EQUIP {
    int subType = 0;
    PACKET(CS_FORGE_ALL_EQUIP, 29002, subType)
};

struct CS_FORGE_EQUIP_RECORD {
    PACKET(CS_FORGE_EQUIP_RECORD, 29003)
};

struct ForgeEquipRecord {
    ItemCounts equip_list;
    /// In server time.
    std::int64_t time = 0;
    /// In coins.
    Amount cost = 0;
    FIELDS(equip_list, time, cost)
};

struct SC_FORGE_EQUIP_RECORD {
    std::vector<ForgeEquipRecord> records;
    PACKET(SC_FORGE_EQUIP_RECORD, 29004, records)
};

struct CS_FORGE_RUNE {
    std::vector<ItemId> itemIds;
    PACKET(CS_FORGE_RUNE, 29005, itemIds)
};

struct SC_FORGE_RUNE {
    ForgeDefine::ForgeResult result{};
    PACKET(SC_FORGE_RUNE, 29006, result)
};

struct SC_FORGE_INFO {
    Amount smelt = 0;
    PACKET(SC_FORGE_INFO, 29007, smelt)
};

struct CS_FORGE_GET_SMELT_AWRD {
    PACKET(CS_FORGE_GET_SMELT_AWRD, 29008)
};

struct CS_FORGE_GOD_EQUIP {
    std::vector<ItemId> itemIds;
    /// The random attributes that the new piece keeps.
    AttrValues attrs;
    PACKET(CS_FORGE_GOD_EQUIP, 29009, itemIds, attrs)
};

struct SC_FORGE_GOD_EQUIP {
    ForgeDefine::ForgeResult result{};
    PACKET(SC_FORGE_GOD_EQUIP, 29010, result)
};

struct CS_FORGE_GEM {
    std::vector<ItemId> itemIds;
    PACKET(CS_FORGE_GEM, 29011, itemIds)
};

struct SC_FORGE_GEM {
    ForgeDefine::ForgeResult result{};
    PACKET(SC_FORGE_GEM, 29012, result)
};

struct CS_GEM_DECOMPOSE {
    ItemId itemId;
    PACKET(CS_GEM_DECOMPOSE, 29013, itemId)
};

struct SC_GEM_DECOMPOSE {
    PACKET(SC_GEM_DECOMPOSE, 29014)
};

struct CS_FORGE_MAGIC_STONE {
    std::vector<ItemId> itemIds;
    PACKET(CS_FORGE_MAGIC_STONE, 29015, itemIds)
};

struct SC_FORGE_MAGIC_STONE {
    ForgeDefine::ForgeResult result{};
    PACKET(SC_FORGE_MAGIC_STONE, 29016, result)
};

struct CS_FORGE_ALL_FUSHI_PREVIEW {
    PACKET(CS_FORGE_ALL_FUSHI_PREVIEW, 29017)
};

/// The stones that a compound of everything would make, and its coins; 0 when there is nothing to compound.
struct SC_FORGE_ALL_FUSHI_PREVIEW {
    Amount cost = 0;
    Columns<ItemCount> stones;
    PACKET(SC_FORGE_ALL_FUSHI_PREVIEW, 29018, cost, stones)
};

struct CS_FORGE_ALL_FUSHI {
    PACKET(CS_FORGE_ALL_FUSHI, 29019)
};

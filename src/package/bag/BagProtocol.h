#pragma once

#include "package/bag/BagDefine.h"
#include "package/props/ItemRecords.h"

struct SC_PACKAGE_DATA {
    BAG_TYPE bagType = BAG_TYPE::BAG;
    ServerItems items;
    PACKET(SC_PACKAGE_DATA, 13001, bagType, items)
};

struct SC_PACKAGE_UPDATE {
    BAG_TYPE bagType = BAG_TYPE::BAG;
    ServerItems added, updated;
    std::vector<ItemId> removed;
    PACKET(SC_PACKAGE_UPDATE, 13002, bagType, added, updated, removed)
};

/// Gains to show. The packages hear of them separately.
struct SC_AWARD_ITEM_LIST {
    ServerItems items;
    std::vector<AwardedHero> heroes;
    /// One of `ITEM_SOURCE_TYPE`.
    int source = 0;
    PACKET(SC_AWARD_ITEM_LIST, 13003, items, heroes, source)
};

/// How it stands with the activity in which an item is exchanged.
struct ItemExchangeState {
    static constexpr int kEnded = 2;

    ItemTid tid;
    int state = 0;
    FIELDS(tid, state)
};

struct SC_ITEM_EXCHANGE_INFO {
    Columns<ItemExchangeState> states;
    PACKET(SC_ITEM_EXCHANGE_INFO, 13004, states)
};

// No request has a reply of its own: the packages change, and an award may follow.

struct CS_USC_BY_ID {
    ItemId id;
    Amount count = 0;
    PACKET(CS_USC_BY_ID, 13005, id, count)
};

struct CS_USC_BY_TID {
    ItemTid tid;
    Amount count = 0;
    PACKET(CS_USC_BY_TID, 13006, tid, count)
};

struct CS_OPTIONAL_GIFT {
    ItemId id;
    ItemTid awardTid;
    Amount count = 0;
    PACKET(CS_OPTIONAL_GIFT, 13007, id, awardTid, count)
};

/// So many of one stack. It travels as the protocol's general pair, hence the names.
struct StackCount {
    ItemId type;
    Amount value = 0;
    FIELDS(type, value)
};

struct CS_ITEM_SELL {
    std::vector<StackCount> stacks;
    PACKET(CS_ITEM_SELL, 13008, stacks)
};

struct CS_EQUIP_SELL {
    std::vector<StackCount> stacks;
    PACKET(CS_EQUIP_SELL, 13009, stacks)
};

struct CS_CHIP_COMPOUND {
    ItemTid tid;
    Amount count = 0;
    PACKET(CS_CHIP_COMPOUND, 13010, tid, count)
};

struct CS_VICE_COMPOUND {
    ItemTid tid;
    Amount count = 0;
    PACKET(CS_VICE_COMPOUND, 13011, tid, count)
};

struct CS_INIT_FUSHI_ATTR {
    ItemId id;
    std::vector<int> attrTypes;
    PACKET(CS_INIT_FUSHI_ATTR, 13012, id, attrTypes)
};

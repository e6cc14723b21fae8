#pragma once

#include "package/common/KnownRows.h"
#include "package/props/ItemRecords.h"

// Awards as the server sends them, and as the client's rows and boxes show them.

/// Without those that the client does not know.
inline ItemCounts countsOf(const ServerItems& items) {
    return mapped(knownItems(items, &ServerItem::tid), [](const ServerItem& item) {
        return ItemCount{item.tid, item.num};
    });
}

inline ServerItems recordsOf(const ItemCounts& items) {
    return mapped(items, [](const ItemCount& item) { return ServerItem{.tid = item.tid, .num = item.num}; });
}

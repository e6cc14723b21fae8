#pragma once

#include "base/Ranges.h"
#include "package/props/ItemRecords.h"

// Awards as the server sends them, and as the client's rows and boxes show them.

inline ItemCounts countsOf(const ServerItems& items) {
    return mapped(items, [](const ServerItem& item) { return ItemCount{item.tid, item.num}; });
}

inline ServerItems recordsOf(const ItemCounts& items) {
    return mapped(items, [](const ItemCount& item) { return ServerItem{.tid = item.tid, .num = item.num}; });
}

#pragma once

#include "package/common/GameTypes.h"

namespace standin {

/// A cost or an award, so many times.
inline ItemCounts timesOf(ItemCounts items, Amount count) {
    for (ItemCount& item : items) item.num *= count;
    return items;
}

}  // namespace standin

#pragma once

#include "core/base/EventDispatcher.h"
#include "package/props/ItemRecords.h"

/// An added or updated stack, as the server sent it.
struct ReceivedItem : ServerItem {
    /// The stack is new, or has grown.
    bool isSkinIncrease = false;
};

/// What one update did to the main bag.
struct BagChange {
    struct Touched {
        int tid = 0;
        bool isRemoved = false;
        bool operator==(const Touched&) const = default;
    };

    /// Every stack that was added, updated or removed.
    std::map<ItemId, Touched> updateList;
    /// What each stack has gained, if anything.
    std::map<ItemId, ItemCount> newAddItemList;

    bool touches(int tid) const {
        return std::ranges::any_of(updateList, [tid](const auto& entry) { return entry.second.tid == tid; });
    }
};

/// The whole list of a package has arrived.
EVENT(initPackage)

// An update of any package fires these in this order, each as soon as its step is done.
EVENT(deleteItem, std::vector<ItemId>)
EVENT(addItem, std::vector<ReceivedItem>)
EVENT(updateItem, std::vector<ReceivedItem>)
/// Last, and for the main bag only: the one to hear in order to recount.
EVENT(bagUpdate, BagChange)

/// Whether a chip can be composed may have changed.
EVENT(UpdateMainUIBagBtnRed)

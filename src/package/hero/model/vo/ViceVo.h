#pragma once

#include "core/NotBuilt.h"
#include "package/hero/HeroRecords.h"

/// The vice general on one slot of a hero.
class ViceVo {
public:
    void parseServerData(const ServerVice&) { notBuilt("hero"); }
    AttrValues getAttr() const { return notBuilt<AttrValues>("hero"); }
    ItemCounts getUpgradeCost() const { return notBuilt<ItemCounts>("hero"); }
};

/*
 * Identifies a treasure by an id given at construction, and ties its lock to its level.
 */
#pragma once

#include "core/NotBuilt.h"
#include "package/common/AttrMap.h"
#include "package/hero/ExclusiveTables.h"
#include "package/hero/HeroRecords.h"

/// The exclusive treasure of one hero.
class EquipExclusiveVo {
public:
    // Explicit, so that a plain number is not turned into a treasure by accident.
    explicit EquipExclusiveVo(int id) : _id(id) {}
    void parseServerData(const ServerTreasure&) { notBuilt("hero"); }
    void parseOtherExclusive(const ServerOtherHero&) { notBuilt("hero"); }
    int getId() const { return _id; }
    int getLv() const { return notBuilt<int>("hero"); }
    int getStep() const { return notBuilt<int>("hero"); }
    // The lock has no flag of its own; it follows from the level, with 1 as the lowest unlocked
    // one.
    bool isLock() const { return getLv() < 1; }
    AttrMap getAttrList() const { return notBuilt<AttrMap>("hero"); }
    AttrMap getGemAttr() const { return notBuilt<AttrMap>("hero"); }
    AttrMap getGroupAttr() const { return notBuilt<AttrMap>("hero"); }
    std::vector<ExclusiveHeroCostCfg> getUnlockCost() const {
        return notBuilt<std::vector<ExclusiveHeroCostCfg>>("hero");
    }
    ItemCounts getUpgradeCost() const { return notBuilt<ItemCounts>("hero"); }
    bool isOpenEquip(int /*position*/) const { return notBuilt<bool>("hero"); }
    int getEquipId(int /*position*/) const { return notBuilt<int>("hero"); }
    bool isSameGem(int /*position*/, int /*gemTid*/) const { return notBuilt<bool>("hero"); }

private:
    // Has no setter, so another treasure needs another object.
    int _id;
};

#pragma once

#include "core/config/ConfigTable.h"
#include "package/hero/HeroRecords.h"

struct ViceCfg;
struct ViceLevelCfg;

/// The vice general on one slot of a hero. A level without a row has no attributes, cost or skill.
class ViceVo {
public:
    void parseServerData(const ServerVice& entry);

    int getPosition() const { return _entry.pos; }
    int getTid() const { return _entry.item_tid; }
    int getLv() const { return _entry.lv; }
    int getMaxLv() const;
    bool isMaxLv() const;
    const std::string& getName() const;
    /// Its quality.
    int getColor() const;

    AttrValues getAttr() const;
    /// Empty at the top.
    AttrValues getNextAttr() const;
    ItemCounts getUpgradeCost() const;
    /// 0 for none.
    int getSkill() const;

private:
    const ViceLevelCfg* levelRow(int level) const;

    ServerVice _entry;
    ConfigRow<ViceCfg> _viceCfg;
};

#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

struct ItemCfg;
struct ServerHeroEquip;

/// One equipment slot of a hero.
class HeroEquipVo {
public:
    void parseServerData(const ServerHeroEquip& entry);

    int getPosition() const { return _position; }
    bool isSelf(int position) const { return position == _position; }
    /// The worn item's template; 0 for none.
    int getEquipId() const { return _equipId; }
    ConfigRow<ItemCfg> getCfg() const;
    // Both are 0 for an empty slot.
    int getStar() const;
    int getQuality() const;
    /// -1 until the slot is activated.
    int getExclusiveLv() const { return _exclusiveLv; }
    /// The levels by which the slot raises its skill.
    int getValidExclusiveLv() const;
    /// What activating the slot gives.
    AttrValues getExclusiveActAttr() const;

private:
    int _position = 0, _equipId = 0, _exclusiveLv = 0;
};

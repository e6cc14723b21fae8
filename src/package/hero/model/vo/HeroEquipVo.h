#pragma once

#include "package/common/GameTypes.h"

struct ServerHeroEquip;

/// One equipment slot of a hero.
class HeroEquipVo {
public:
    void parseServerData(const ServerHeroEquip& entry);

    int getPosition() const { return _position; }
    /// The worn item's template; 0 for none.
    int getEquipId() const { return _equipId; }
    /// -1 until the slot is activated.
    int getExclusiveLv() const { return _exclusiveLv; }
    /// The levels by which the slot raises its skill.
    int getValidExclusiveLv() const;
    /// What activating the slot gives.
    AttrValues getExclusiveActAttr() const;

private:
    int _position = 0, _equipId = 0, _exclusiveLv = 0;
};

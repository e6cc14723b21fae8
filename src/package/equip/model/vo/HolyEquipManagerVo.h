#pragma once

#include <array>
#include <string>

#include "package/common/GameTypes.h"

struct ServerHolyPlan;

/// A loadout: a set of holy equipment that the player keeps under a number and, if he likes, a name. Its pieces may lie
/// in the bag or be worn by any hero.
class HolyEquipManagerVo {
public:
    /// By slot, from 1 up; none for an empty slot.
    using GodList = std::array<ItemId, 4>;

    void parseServerData(const ServerHolyPlan& plan);

    /// From 1 without gaps, so it is also the place in the list.
    int getId() const { return _id; }
    /// Empty until the player gives one.
    const std::string& getRealName() const { return _name; }
    /// The name or, without one, the number.
    std::string getName() const;

    const GodList& getGodList() const { return _godList; }
    bool isEmpty() const;
    bool isHasEquipId(const ItemId& itemId) const;
    /// Whether the hero wears exactly this, slot by slot.
    bool isWornBy(const HeroVo& hero) const;

private:
    int _id = 0;
    std::string _name;
    GodList _godList;
};

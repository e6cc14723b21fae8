#pragma once

/// The numbers of an excursion's maps, which the server, the map files and the pictures share.
namespace ExcursionDefine {

/// What stands on a cell. The icons of what can be used are named after these.
enum class ObjectType {
    /// Where the player begins.
    Player = 1,
    Monster = 2,
    Hospital = 3,
    Altar = 4,
    Barracks = 5,
    Box = 6,
    Hallway = 7,
    Forage = 8,
    /// It comes back some time after its defeat, and leaves no trophy.
    RefreshMonster = 9,
    /// Protected by an effect until another monster is beaten.
    EffectMonster = 10,
    Stratagem = 11,
    Footprint = 12,
    GuardMonster = 13,
    Effect = 14,
    Portal = 15,
    DarkGrid = 16,
};

constexpr bool isMonster(ObjectType type) {
    using enum ObjectType;
    return type == Monster || type == RefreshMonster || type == GuardMonster || type == EffectMonster;
}

enum class GridState {
    Uncomplete,
    /// Beaten, and its trophy is still to be chosen.
    Doing,
    Completed,
};

/// What is open at the start cell. The others are also positions among the city's portals.
enum class PortalId { None, Green, Blue };

enum class GridOperateKey { SelectTarget = 1 };
enum class GuideTriggerType { Tap, Auto };
enum class SupportHeroType { Select = 1 };

}  // namespace ExcursionDefine

#pragma once

#include "base/Ref.h"
#include "core/base/EventDispatcher.h"
#include "package/common/GameTypes.h"

class TotemVo;

struct TotemActivation {
    int type = 0;
};
struct TotemChange {
    Ref<TotemVo> vo;
};
EVENT(HERO_TOTEM_ACTIVE, TotemActivation)
EVENT(HERO_TOTEM_LVUP, TotemChange)
EVENT(HERO_TOTEM_STEPUP, TotemChange)
EVENT(HERO_TOTEM_EQUIP, TotemChange)
EVENT(HERO_TOTEM_INFO)

/// After a flag's recast, the saving of one, or a level-up.
EVENT(HERO_FLAG_WASH_SUCCESS)

/// What the player chose in the bag for a hero's vice slot: the vice general himself, or material.
struct ViceChoice {
    bool isMain = false;
    int pos = 1;
    std::vector<ItemId> list;
};
EVENT(SELECT_VICE_HERO, ViceChoice)

#pragma once

#include "core/ui/Screen.h"
#include "package/common/GameTypes.h"
#include "package/swornhall/model/SwornHallDefine.h"

/// Takes the seat.
SCREEN(SwornDelHeroView, int)

struct PeachSwornTipsArgs {
    PeachSwornType type = PeachSwornType::Sworn;
    HeroId leaderId;
    int pos = 0;
    HeroId heroId;
};
SCREEN(PeachSwornTipsView, PeachSwornTipsArgs)

/// The recast of a rune of a hero in the peach garden.
struct SwornRuneResetArgs {
    Ref<ItemVo> rune;
    Ref<HeroVo> heroVo;
    /// The rune, and its slot from 1.
    ItemId id;
    int pos = 0;
};
SCREEN(SwornRuneResetView, SwornRuneResetArgs)

/// The recast of a gem of a hero in the peach garden; holes count from 1.
struct PeachHeroRefrshEquipArgs {
    Ref<HeroVo> hero;
    int index = 0;
};
SCREEN(PeachHeroRefrshEquipView, PeachHeroRefrshEquipArgs)

#pragma once

#include "core/ui/Screen.h"
#include "package/common/GameTypes.h"

struct ExclusiveEquipViewArgs {
    Ref<HeroVo> heroVo;
    bool isSwornPreview = false;
    HeroId leaderId;
    /// The seat in the peach garden.
    int pos = 0;
};
SCREEN(ExclusiveEquipView, ExclusiveEquipViewArgs)

/// Chooses a gem for a hole of a hero's treasure, from 1.
struct ExclusiveGemArgs {
    HeroId id;
    int pos = 0;
};
SCREEN(ExclusiveGemView, ExclusiveGemArgs)
/// Takes the treasure.
SCREEN(ExclusiveGemGroupView, int)
SCREEN(EquipExclusiveResetView, Ref<HeroVo>)

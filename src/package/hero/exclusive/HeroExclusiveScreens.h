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

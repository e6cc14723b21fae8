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

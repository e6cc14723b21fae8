#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/common/GameTypes.h"

struct SC_GET_RUNE_RECAST_INFO;

struct RuneAndWearer {
    Ref<ItemVo> itemVo;
    /// Null for a rune in the bag.
    Ref<HeroVo> heroVo;
};
struct RuneRefineSelectArgs {
    RuneAndWearer selectItemVo;
    Callback<void(const RuneAndWearer&)> callBack;
};
SCREEN(RuneRefineView, RuneAndWearer)

/// The choice for a rune slot of a hero, from 1.
struct RuneChangeArgs {
    HeroId id;
    int pos = 0;
};
SCREEN(RuneChangeView, RuneChangeArgs)
SCREEN(RuneRefineSelectView, RuneRefineSelectArgs)
SCREEN(RuneResetView, SC_GET_RUNE_RECAST_INFO)

#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/common/GameTypes.h"

struct RuneTipsArgs;
struct SC_GET_RUNE_RECAST_INFO;

struct RuneAndWearer {
    Ref<ItemVo> itemVo;
    /// Null for a rune in the bag.
    Ref<HeroVo> heroVo;
    /// Where the hero wears it, from 1. A lent rune has no id, and is known by its place alone.
    int slot = 0;
};
/// A choice among runes. The callback gets the new choice, which may hold no rune.
struct RuneSelectArgs {
    RuneAndWearer selectItemVo;
    Callback<void(const RuneAndWearer&)> callBack;
};

SCREEN(RuneTipsView, RuneTipsArgs)
/// The card of a rune with what refining changes.
SCREEN(RuneDiffTipsView, Ref<ItemVo>)

/// The choice for a rune slot of a hero, from 1.
struct RuneChangeArgs {
    HeroId id;
    int pos = 0;
};
SCREEN(RuneChangeView, RuneChangeArgs)

struct RuneFuseItemTipsArgs {
    Ref<ItemVo> itemVo;
    bool showUseButton = false;
};
SCREEN(RuneFuseItemTipsView, RuneFuseItemTipsArgs)
/// Takes the scroll.
SCREEN(RuneFuseView, Ref<ItemVo>)
SCREEN(RuneFuseSelectView, RuneSelectArgs)

SCREEN(RuneResetView, SC_GET_RUNE_RECAST_INFO)
SCREEN(RuneRefineView, RuneAndWearer)
SCREEN(RuneRefineSelectView, RuneSelectArgs)

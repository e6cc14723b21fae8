#pragma once

#include "core/ui/Screen.h"
#include "package/props/ItemRecords.h"

struct SC_HERO_BACK_PREVIEW;

struct HeroTabArgs {
    int tabIndex = 1;
};
SCREEN(HeroSacrificeView, HeroTabArgs)
SCREEN(HeroDisplaceView, HeroTabArgs)

/// What the confirmation of a stone's sale warns that it holds.
enum class StoneTipsWarning { None = 0, BestAttr, HighestAttr };

/// The confirmation of a sacrifice or a sale, with what it returns.
struct HeroSacrificeTipsArgs {
    enum class Type { Heroes = 1, Fragments, ViceGeneral, Stones, OneStone, AllHeroes, NoHeroes };

    Type type = Type::Heroes;
    ServerItems award_list;
    /// The fragments.
    int tid = 0;
    Amount num = 0;
    /// The vice general, or the one stone.
    ItemId itemId;
    StoneTipsWarning magicStoneTipsType = StoneTipsWarning::None;
};
SCREEN(HeroSacrificeTipsView, HeroSacrificeTipsArgs)
SCREEN(HeroSacrificeTipsForgetView, ServerItems)

struct HeroDisplaceResultArgs {
    HeroId id;
    int hero_tid = 0;
};
SCREEN(HeroDisplaceResultView, HeroDisplaceResultArgs)
SCREEN(HeroResetView, SC_HERO_BACK_PREVIEW)

#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/hero/recycle/HeroRecycleProtocol.h"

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
    /// The heroes that were previewed: OK gives up these, whatever the screen has chosen since.
    std::vector<HeroId> heroIds;
    /// The fragments.
    int tid = 0;
    Amount num = 0;
    /// The vice general, or the one stone.
    ItemId itemId;
    StoneTipsWarning magicStoneTipsType = StoneTipsWarning::None;
};
SCREEN(HeroSacrificeTipsView, HeroSacrificeTipsArgs)
SCREEN(HeroSacrificeTipsForgetView, ServerItems)

struct HeroDisplaceChooseArgs {
    enum class Source { Resolve = 1, Fodder, StarBack };

    Source source = Source::Resolve;
    /// Gets the chosen heroes, of whom there may be none, once the dialog has closed.
    Callback<void(const std::vector<HeroId>&)> callback;
    /// Whom the fodder is for.
    HeroId chooseId;
};
SCREEN(HeroDisplaceChooseView, HeroDisplaceChooseArgs)

struct HeroDisplaceResultArgs {
    HeroId id;
    /// The former template.
    int hero_tid = 0;
};
SCREEN(HeroDisplaceResultView, HeroDisplaceResultArgs)
SCREEN(HeroResetView, SC_HERO_BACK_PREVIEW)

/// The confirmation of a star back.
struct HeroBackTipsArgs {
    std::vector<ReturnedHero> heroList;
    ServerItems itemList;
    HeroId heroId;
    Amount cost = 0;
};
SCREEN(HeroBackTipsView, HeroBackTipsArgs)

#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

enum class RuneTipsButtons { None, InBag, Worn };

struct RuneTipsArgs {
    ItemId id;
    /// The wearer.
    Ref<HeroVo> vo;
    RuneTipsButtons btnType = RuneTipsButtons::None;
    /// For a rune that is in none of the player's bags.
    Ref<ItemVo> runeVo;
    bool isSwornPreview = false;
    int slot = 0;
    bool showUseHeroName = false;
};

/// The entry point of runes.
class RuneController : public Controller<RuneController> {
public:
    void openRuneTips(const RuneTipsArgs& args);
    void openRuneFuseItemTipsView(const Ref<ItemVo>& item, bool showUseButton);
};

#pragma once

#include "core/ui/Screen.h"
#include "package/adventure/AdventureRecords.h"

class AdventureGridInfoVo;

SCREEN(AdventureView)
SCREEN(AdventureChooseHeroView)
SCREEN(AdventureGodView)

// What the cells of a floor open.
SCREEN(AdventureChallengeView, Ref<AdventureGridInfoVo>)
SCREEN(AdventureAnswerStartView, Ref<AdventureGridInfoVo>)
SCREEN(AdventureAnswerView, Ref<AdventureGridInfoVo>)
SCREEN(AdventureDialogView, Ref<AdventureGridInfoVo>)
SCREEN(AdventureMysteryEventView, Ref<AdventureGridInfoVo>)
SCREEN(AdventureMorraView, Ref<AdventureGridInfoVo>)
SCREEN(AdventureBoxView, Ref<AdventureGridInfoVo>)

struct AdventureMysteryShopArgs {
    /// The cell that sells; null for a summoned merchant.
    Ref<AdventureGridInfoVo> gridInfoVo;
    std::vector<AdventureGoodsInfoVo> goodsList;
};
SCREEN(AdventureMysteryShopView, AdventureMysteryShopArgs)

// What the buttons of the floor open.
SCREEN(AdventureShopView)
SCREEN(AdventureRecoverHpView)
SCREEN(AdventureKillGuardView)
SCREEN(AdventureTargetAwardView)

struct AdventureAttrArgs {
    /// Won on the way, and granted by activities.
    AttrValues attrs, activityAttrs;
};
SCREEN(AdventureAttrView, AdventureAttrArgs)

/// The awards of a floor.
SCREEN(AdventureResultView, ServerItems)

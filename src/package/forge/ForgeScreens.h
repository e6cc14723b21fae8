#pragma once

#include "core/ui/Screen.h"
#include "package/common/GameTypes.h"
#include "package/forge/model/ForgeDefine.h"

struct ForgeChoice;
struct SC_FORGE_ALL_FUSHI_PREVIEW;

struct ForgeViewArgs {
    ForgeTabIndex tab = ForgeTabIndex::Equip;
};
SCREEN(ForgeView, ForgeViewArgs)

// Its pages.
SCREEN(ForgeEquipView)
SCREEN(ForgeRuneView)
SCREEN(ForgeTreasureView)
SCREEN(ForgeStoneView)
SCREEN(ForgeGemView)

// Each edits the choice of its page in place.
SCREEN(ForgeRuneChooseView, Ref<ForgeChoice>)
SCREEN(ForgeTreasureChooseView, Ref<ForgeChoice>)
SCREEN(ForgeStoneChooseView, Ref<ForgeChoice>)
SCREEN(ForgeGemChooseView, Ref<ForgeChoice>)

/// Takes the sub-type of the slot.
SCREEN(ForgeAllEquipView, int)
SCREEN(ForgeRecordView)
SCREEN(ForgeSmeltAwardView)
SCREEN(ForgeAllFushiView, SC_FORGE_ALL_FUSHI_PREVIEW)

/// What can be done with a gem where it is.
enum class GemTipsButtons { None, InBag, Inlaid };

struct GemTipsArgs {
    ItemId id;
    GemTipsButtons btnType = GemTipsButtons::None;
    int tid = 0;
    /// The wearer and the hole of an inlaid gem.
    HeroId heroId;
    int pos = 0;
    bool isSwornPreview = false;
};
SCREEN(GemTipsView, GemTipsArgs)

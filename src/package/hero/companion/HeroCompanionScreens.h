#pragma once

#include "core/ui/Screen.h"
#include "package/bag/BagScreens.h"
#include "package/common/AttrMap.h"
#include "package/hero/model/HeroDefine.h"

class TotemVo;

struct TotemDetailArgs {
    Ref<TotemVo> totemVo;
    bool isSwornStage = false;
};
SCREEN(TotemListView, Ref<HeroVo>)
SCREEN(TotemDetailView, TotemDetailArgs)
SCREEN(TotemUpView, Ref<TotemVo>)
SCREEN(TotemTipsView, Ref<TotemVo>)

struct FlagTipsArgs {
    Ref<ItemVo> itemVo;
    bool isShowBtn = false;
    bool isSwornStage = false;
};
SCREEN(FlagListView, HeroId)
SCREEN(FlagAtlasView)
SCREEN(FlagWashView, Ref<ItemVo>)
SCREEN(FlagUpView, Ref<ItemVo>)
SCREEN(FlagTipsView, FlagTipsArgs)

/// What war flags give.
struct FlagAttrTipsArgs {
    AttrMap attr_list;
    /// At the top level.
    bool isTotal = false;
};
SCREEN(FlagAttrTipsView, FlagAttrTipsArgs)

struct ViceHeroViewArgs {
    Ref<HeroVo> heroVo;
    bool isSwornPreview = false;
    HeroId leaderId;
};
SCREEN(ViceHeroView, ViceHeroViewArgs)

/// For the vice general himself or for the material of his level-up.
struct ViceSelectArgs {
    bool mainHeroState = false;
    CAMP selectCamp{};
    /// Of the material.
    int _selectTid = 0;
    int maxSelectNum = 1;
    int pos = 1;
    /// Those chosen before.
    std::vector<ItemId> list;
};
SCREEN(ViceHeroSelect, ViceSelectArgs)
SCREEN(HeroViceLibView)

SCREEN(ViceHeroResolveView)
SCREEN(ViceHeroReslovePreview, SellPreviewArgs)

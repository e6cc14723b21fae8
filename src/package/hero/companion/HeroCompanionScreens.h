#pragma once

#include "core/ui/Screen.h"
#include "package/common/AttrMap.h"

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

struct ViceResolvePreviewArgs {
    ItemCounts award_list;
    int num = 0;
    std::vector<int> ColorList;
};
SCREEN(ViceHeroReslovePreview, ViceResolvePreviewArgs)

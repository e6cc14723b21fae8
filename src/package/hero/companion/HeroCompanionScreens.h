#pragma once

#include "core/ui/Screen.h"
#include "package/common/GameTypes.h"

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

#pragma once

#include "core/ui/Screen.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

enum class HeroBagPage;

struct HeroBagViewArgs {
    HeroBagPage page{1};
    std::optional<int> subTab;
};
SCREEN(HeroBagView, HeroBagViewArgs)

SCREEN(HeroCatalogueView)
/// Takes the catalogue.
SCREEN(HeroCatalogueUpgradeView, int)
SCREEN(HeroFigureChangeView)

/// The award for having owned a hero; `list` is what the opener pages through.
struct HeroCollectArgs {
    Ref<HeroVo> heroVo;
    std::vector<Ref<HeroVo>> list;
};
SCREEN(HeroCollectView, HeroCollectArgs)

SCREEN(HeroHolyUnlockResultView, CAMP)
SCREEN(HeroHolyUpStepResultView, CAMP)
SCREEN(HeroHolyUpLvResultView, CAMP)

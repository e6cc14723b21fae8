#pragma once

#include "core/ui/Screen.h"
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

SCREEN(HeroHolyUnlockResultView, CAMP)
SCREEN(HeroHolyUpStepResultView, CAMP)
SCREEN(HeroHolyUpLvResultView, CAMP)

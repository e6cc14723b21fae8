#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

enum class HeroBagPage;
struct HolyResetPreview;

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
SCREEN(HeroHolyAttrListView, CAMP)
SCREEN(HeroHolyResetTipsView, HolyResetPreview)

struct HeroHolySkillTipsArgs {
    CAMP camp{};
    int step = 0;
};
SCREEN(HeroHolySkillTipsView, HeroHolySkillTipsArgs)

/// Chooses heroes of a star as material; `CAMP::Any` takes every camp.
struct HeroHolyUnlockChooseResArgs {
    int num = 1;
    std::vector<HeroId> idList;
    Callback<void(const std::vector<HeroId>&)> callback;
    int star = 0;
    CAMP camp = CAMP::Any;
};
SCREEN(HeroHolyUnlockChooseResView, HeroHolyUnlockChooseResArgs)

/*
 * Ties the hero bag to the module system: its two config tables, one controller under
 * ModuleID::HeroBag, and each screen hung on that controller. Only the bag itself and the
 * collection award take the full-screen form. A screen declared in HeroBagScreens.h needs its
 * entry here as well.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagTables.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/bag/view/HeroBagView.h"
#include "package/hero/bag/view/HeroCatalogueUpgradeView.h"
#include "package/hero/bag/view/HeroCatalogueView.h"
#include "package/hero/bag/view/HeroCollectView.h"
#include "package/hero/bag/view/HeroFigureChangeView.h"
#include "package/hero/bag/view/HeroHolyViews.h"

void registerHeroBagFeature(ModuleDefine& modules) {
    // These are the two tables of HeroBagTables.h. The hero and figure tables, which the models
    // read too, are not added here.
    modules.addTables(ConfigManager::getHeroHolyCfg, ConfigManager::getHeroCatalogueConfig);
    auto bag = modules.addController<HeroBagController>(ModuleID::HeroBag);
    bag.addFullScreen(UI::HeroBagView);
    bag.addFullScreen(UI::HeroCollectView);
    bag.addScreen(UI::HeroCatalogueView);
    bag.addScreen(UI::HeroCatalogueUpgradeView);
    bag.addScreen(UI::HeroFigureChangeView);

    bag.addScreen(UI::HeroHolyUnlockChooseResView, {.touchClose = true});
    // The one holy screen here that is registered without touchClose.
    bag.addScreen(UI::HeroHolyResetTipsView);
    bag.addScreen(UI::HeroHolyAttrListView, {.touchClose = true});
    bag.addScreen(UI::HeroHolyUnlockResultView, {.touchClose = true});
    bag.addScreen(UI::HeroHolyUpLvResultView, {.touchClose = true});
    bag.addScreen(UI::HeroHolyUpStepResultView, {.touchClose = true});
    // Nothing opens this one.
    bag.addScreen(UI::HeroHolySkillTipsView, {.touchClose = true});
}

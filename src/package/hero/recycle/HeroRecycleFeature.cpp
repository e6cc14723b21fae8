/*
 * Registers hero recycling with the module system: its config tables, then its controller, and on
 * that controller the screens, full-screen views as well as dialogs.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/hero/recycle/HeroRecycleController.h"
#include "package/hero/recycle/HeroRecycleTables.h"
#include "package/hero/recycle/view/HeroDisplacePopups.h"
#include "package/hero/recycle/view/HeroDisplaceView.h"
#include "package/hero/recycle/view/HeroSacrificeTipsView.h"
#include "package/hero/recycle/view/HeroSacrificeView.h"

void registerHeroRecycleFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getHeroResolveCfg, ConfigManager::getHeroDisplaceCfg,
                      ConfigManager::getHeroBackConfig);
    // The screens below are added through this handle, so the controller has to be registered
    // before them.
    auto recycle = modules.addController<HeroRecycleController>(ModuleID::HeroRecycle);
    recycle.addFullScreen(UI::HeroSacrificeView);
    recycle.addScreen(UI::HeroSacrificeTipsView);
    recycle.addScreen(UI::HeroSacrificeTipsForgetView);
    recycle.addFullScreen(UI::HeroDisplaceView);
    recycle.addScreen(UI::HeroDisplaceChooseView);
    // Only this screen and the reset screen set touchClose; the others keep the default.
    recycle.addScreen(UI::HeroDisplaceResultView, {.touchClose = true});
    recycle.addScreen(UI::HeroBackTipsView);
    recycle.addScreen(UI::HeroResetView, {.touchClose = true});
}

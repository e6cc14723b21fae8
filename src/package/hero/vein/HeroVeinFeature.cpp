/*
 * Registers the vein and level boss feature with the module list: its config tables, its
 * controller and its screens. The screens are added through the handle that adding the controller
 * returns, so the controller comes first.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/HeroVeinTables.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/hero/vein/view/DragonBossListView.h"
#include "package/hero/vein/view/DragonDestinyBattleSuccView.h"
#include "package/hero/vein/view/DragonDestinyTestView.h"
#include "package/hero/vein/view/DragonVeinTipsViews.h"
#include "package/hero/vein/view/DragonVeinView.h"

void registerHeroVeinFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getDragonDestinyCfg, ConfigManager::getDragonDestinySkillCfg,
                      ConfigManager::getDragonDestinyUp, ConfigManager::getLevelBossCfg);
    auto vein = modules.addController<HeroVeinController>(ModuleID::HeroVein);
    vein.addScreen(UI::DragonVeinView);
    // The three tip popups are set to close on a touch; the other screens are added without that
    // option.
    vein.addScreen(UI::DragonVeinAllAttrTipsView, {.touchClose = true});
    vein.addScreen(UI::DragonVeinAttrTipsView, {.touchClose = true});
    vein.addScreen(UI::IamgeTipsView, {.touchClose = true});
    vein.addFullScreen(UI::DragonBossListView);
    vein.addScreen(UI::DragonDestinyTestView);
    vein.addScreen(UI::DragonDestinyBattleSuccView);
}

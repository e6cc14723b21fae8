/*
 * Registers the temple's tables, controller, screens and rank pages with the game's modules.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/eletemple/EleTempleController.h"
#include "package/eletemple/EleTempleTables.h"
#include "package/eletemple/model/EleTempleModel.h"
#include "package/eletemple/view/EleTempleRankViews.h"
#include "package/eletemple/view/EleTempleTypeView.h"
#include "package/eletemple/view/EleTempleView.h"

void registerEleTempleFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getEleDupCfg, ConfigManager::getEleBossCfg, ConfigManager::getEleAwardCfg);
    // The screens are added through the handle returned here, so the controller has to be
    // registered before them.
    auto temple = modules.addController<EleTempleController>(ModuleID::EleTemple);
    temple.addFullScreen(UI::EleTempleView);
    temple.addFullScreen(UI::EleTempleTypeView);
    temple.addScreen(UI::EleTempleRankMastView);
    // These two are tabs inside the rank window, not screens of their own.
    temple.addPages(UI::EleRankSubView, UI::EleRankAwardView);
}

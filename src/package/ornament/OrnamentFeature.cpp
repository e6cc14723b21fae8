/*
 * Registers the ornament feature in one call: its config tables, its controller, and the screens
 * and pages that belong to that controller.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/OrnamentScreens.h"
#include "package/ornament/OrnamentTables.h"
#include "package/ornament/model/OrnamentModel.h"
#include "package/ornament/view/OrnamentView.h"
#include "package/ornament/view/PlayerChangeChancesView.h"
#include "package/ornament/view/PlayerHeadFrameView.h"
#include "package/ornament/view/PlayerHeadViews.h"
#include "package/ornament/view/PlayerTitleView.h"

void registerOrnamentFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getHeadCfg, ConfigManager::getHeadFrameCfg, ConfigManager::getHeadImageCfg,
                      ConfigManager::getTitleCfg);
    // The screens and pages below are added through this handle, so the controller has to be
    // registered before them.
    auto ornament = modules.addController<OrnamentController>(ModuleID::Ornament);
    ornament.addScreen(UI::OrnamentView);
    // Five pages, as many as `OrnamentTab` has values.
    ornament.addPages(UI::PlayerChangeHeadView, UI::PlayerChangeNewHeadView, UI::PlayerHeadFrameView,
                      UI::PlayerChangeChancesView, UI::PlayerTitleView);
    ornament.addScreen(UI::PlayerHeadFrameTipsView, {.touchClose = true});
}

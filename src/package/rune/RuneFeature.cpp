/*
 * Registers the rune module at start: its two config tables, its controller and the screens that
 * the controller opens. A screen has to be added here as well as declared.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/rune/RuneController.h"
#include "package/rune/RuneTables.h"
#include "package/rune/model/RuneModel.h"
#include "package/rune/view/RuneFuseViews.h"
#include "package/rune/view/RuneListViews.h"
#include "package/rune/view/RuneRefineViews.h"
#include "package/rune/view/RuneResetView.h"
#include "package/rune/view/RuneTipsViews.h"

void registerRuneFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getRuneConfig, ConfigManager::getRunePlusConfig);
    auto rune = modules.addController<RuneController>(ModuleID::Rune);
    rune.addScreen(UI::RuneTipsView, {.touchClose = true});
    rune.addScreen(UI::RuneDiffTipsView, {.touchClose = true});
    rune.addScreen(UI::RuneChangeView, {.touchClose = true});
    rune.addScreen(UI::RuneFuseItemTipsView, {.touchClose = true});
    // Not closed by a touch outside, unlike the pickers and tips: it holds a choice in progress
    // and has its own cancel button.
    rune.addScreen(UI::RuneFuseView);
    rune.addScreen(UI::RuneFuseSelectView, {.touchClose = true});
    rune.addScreen(UI::RuneResetView);
    rune.addFullScreen(UI::RuneRefineView);
    rune.addScreen(UI::RuneRefineSelectView, {.touchClose = true});
}

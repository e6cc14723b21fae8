/*
 * Registers the merge-server battle with the module system: four config tables, one controller
 * under its module id, and the screens that belong to that controller.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/mergeserver/MergeServerTables.h"
#include "package/mergeserver/model/MergeServerModel.h"
#include "package/mergeserver/view/BattleMergeServerSuccView.h"
#include "package/mergeserver/view/MergeServerCityViews.h"
#include "package/mergeserver/view/MergeServerEnemyView.h"
#include "package/mergeserver/view/MergeServerListViews.h"
#include "package/mergeserver/view/MergeServerStageView.h"
#include "package/mergeserver/view/MergeServerTipsView.h"
#include "package/mergeserver/view/MergeServerView.h"
#include "package/mergeserver/view/MergeServiewShopView.h"

void registerMergeServerFeature(ModuleDefine& modules) {
    // The model reads the first two for buff levels and defender awards, so they have to be
    // registered along with the controller.
    modules.addTables(ConfigManager::getMergeBattleBuffCfg, ConfigManager::getMergeBattleChallengeCfg,
                      ConfigManager::getMergeBattleLinkRankCfg, ConfigManager::getMergeServerMapCfg);
    // This handle ties the screens below to the controller, so a further screen of the module is
    // added through it.
    auto merge = modules.addController<MergeServerController>(ModuleID::MergeServer);
    // The map and the line take the full screen; the twelve that follow are ordinary screens.
    merge.addFullScreen(UI::MergeServerView);
    merge.addFullScreen(UI::MergeServerStageView);
    merge.addScreen(UI::MergeServerEnterView);
    merge.addScreen(UI::MergeServerProgress);
    merge.addScreen(UI::MergeServerPointView);
    merge.addScreen(UI::MergeServerEnemyView);
    merge.addScreen(UI::MergeServerNewEnemyView);
    merge.addScreen(UI::MergeServerOvervview);
    merge.addScreen(UI::MergeServerRankView);
    merge.addScreen(UI::MergeServerLogView);
    merge.addScreen(UI::MergeServerDefRecrodView);
    merge.addScreen(UI::MergeServerTipsView);
    merge.addScreen(UI::BattleMergeServerSuccView);
    merge.addScreen(UI::MergeServiewShopView);
}
